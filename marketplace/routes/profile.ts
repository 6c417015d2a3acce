/*
 * Serves a member's account over HTTP: sign-in, reading, creating and changing the profile, new
 * passwords, and proving a phone number or an e-mail address. Handlers that take a body pass its
 * fields through small read and check helpers, which throw an ApiFailure on bad input, and then
 * change the shared MarketplaceState or an Account found in it. Text messages and e-mails are
 * printed to the console. Sending a code records nothing, so the code has to come back in the very
 * request that makes the change. registerProfileRoutes is the entry point and adds the password
 * and verification routes itself.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { ApiFailure, readText } from '../apiFailure';
import { type Shop, SHOPS, buildLanguage } from '../data/countries';
import { buildProfile } from '../data/profileView';
import { type Body, readBody } from '../readBody';
import { isStoreClosed } from '../remoteConfig';
import { requireMember } from '../requireMember';
import { type Account, type MarketplaceState, createAccount } from '../state';
import { createPasswordLink, SHORTEST_PASSWORD } from './passwordPage';

/** Where `npm start` serves the app: what we send by e-mail leads there. */
const APP = `http://localhost:${process.env.APP_PORT ?? 8081}`;

/** The code that every text message holds here. */
const ONE_TIME_CODE = '123456';

/**
 * Both parts are optional because the body is merely cast to this shape; readPhone turns each into
 * text itself.
 */
interface PhoneBody {
  Number?: string;
  CountryCode?: string;
}

/**
 * Keeps the digits of both parts, so '+65' and '3158-0101' become '65' and '31580101'. A number
 * without digits gives null, which callers take as no phone at all. The first shop with this
 * dialling code supplies CountryIsoCode; an unknown code leaves it undefined.
 */
function readPhone(body: Body) {
  const { Number: number, CountryCode: code } = (body.PhoneNumber ?? {}) as PhoneBody;
  const digits = String(number ?? '').replace(/\D/g, '');
  const CountryCode = String(code ?? '').replace(/\D/g, '');
  const shop = [...SHOPS.values()].find(({ country }) => country.dial === CountryCode);
  return digits ? { Number: digits, CountryCode, CountryIsoCode: shop?.country.iso } : null;
}

/**
 * For routes that cannot go on without a number: turns the null of readPhone into a 400 tied to
 * the number field.
 */
function requirePhone(body: Body) {
  const phone = readPhone(body);
  if (phone) {
    return phone;
  }
  throw new ApiFailure(400, 'PRO-1000', 'Enter a mobile number.', 'request.PhoneNumber.Number');
}

function sendCode({ CountryCode, Number: number }: { CountryCode: string; Number: string }) {
  console.log(`Text message to +${CountryCode} ${number}: your Corvane code is ${ONE_TIME_CODE}`);
}

/**
 * Compares as text, so a code sent as a JSON number passes too, while a missing one becomes '' and
 * fails. It throws instead of returning a result, so the lines after a call run just when the code
 * matched.
 */
function checkCode(code: unknown) {
  if (String(code ?? '') !== ONE_TIME_CODE) {
    throw new ApiFailure(400, 'PRO-1036', 'This code is wrong or has expired.', 'request.Otp');
  }
}

/**
 * Trims first, so a name made of spaces counts as missing. The part serves both the message and
 * the field: 'First' gives 'Enter your first name.' and 'profile.FirstName'.
 */
function readName(value: unknown, part: 'First' | 'Last'): string {
  const name = String(value ?? '').trim();
  if (name) {
    return name;
  }
  const message = `Enter your ${part.toLowerCase()} name.`;
  throw new ApiFailure(400, 'PRO-1000', message, `profile.${part}Name`);
}

/**
 * The password is kept as typed, without trimming, because signIn compares it character for
 * character. A length of exactly SHORTEST_PASSWORD is enough.
 */
function readPassword(value: unknown): string {
  const password = String(value ?? '');
  if (password.length >= SHORTEST_PASSWORD) {
    return password;
  }
  const message = `Use at least ${SHORTEST_PASSWORD} characters for your password.`;
  throw new ApiFailure(400, 'PRO-1000', message, 'profile.Password');
}

/**
 * Passing an owner means that an existing account changes its address: failures then name the
 * request field instead of the profile field, and finding the owner's own account is no duplicate.
 * Without an owner, any account found makes the address taken.
 */
function readEmail(value: unknown, state: MarketplaceState, owner?: Account): string {
  const email = String(value ?? '').trim();
  const field = owner ? 'request.EmailAddress' : 'profile.EmailAddress';
  if (!/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email)) {
    throw new ApiFailure(400, 'PRO-1000', 'Enter a valid e-mail address.', field);
  }
  const known = state.findByEmail(email);
  if (known && known !== owner) {
    throw new ApiFailure(400, 'PRO-1037', 'An account with this address exists already.', field);
  }
  return email;
}

/** Social sign-in sends the provider's token: the same token is the same person next time. */
function findSocialMember(provider: string, body: Body, state: MarketplaceState, shop: Shop) {
  const token = readText(body.password ?? body.username, 'password');
  const id = `${provider}-${Buffer.from(token).toString('hex').slice(0, 24)}`;
  // The account is created at the first sign-in and found by its id afterwards, so the names in
  // the body count just that first time. The right side of ?? does not run when a member is found.
  return (
    state.findMember((member) => member.id === id) ??
    state.add(
      createAccount({
        id,
        isMember: true,
        locale: shop.locale,
        email: `${id.slice(0, 14)}@corvane.test`,
        firstName: String(body.given_name ?? 'Alex'),
        lastName: String(body.family_name ?? 'Morgan'),
        isEmailVerified: true,
      }),
    )
  );
}

/**
 * Returns an existing account or, for Facebook and Apple, possibly a new one. An unknown name and
 * a wrong password end in the same 401, so the answer does not tell which of the two was wrong.
 */
function signIn(body: Body, state: MarketplaceState, shop: Shop): Account {
  const kind = String(body.grant_type ?? 'password');
  if (kind === 'facebook' || kind === 'apple') {
    return findSocialMember(kind, body, state, shop);
  }
  const name = String(body.username ?? '');
  // The username is tried as an e-mail address and then as a phone number, whatever grant_type
  // says; 'mobile' merely changes the wording of the failure.
  const member = state.findByEmail(name) ?? state.findByPhone('', name);
  if (member && member.password === String(body.password ?? '')) {
    return member;
  }
  const what = kind === 'mobile' ? 'mobile number' : 'e-mail address';
  throw new ApiFailure(401, 'ATH-1000', `The ${what} or the password is wrong.`);
}

/**
 * Fields left out of the body keep their values. The others are handled one at a time and written
 * straight to the account, so what was applied before a throw stays applied.
 */
function changeProfile(account: Account, body: Body, state: MarketplaceState) {
  const phone = readPhone(body);
  // An account without a phone gives undefined in the first comparison, which already makes the
  // number new. That is why account.phone.CountryCode on the right needs no question mark.
  const isNewPhone =
    phone != null &&
    (phone.Number !== account.phone?.Number || phone.CountryCode !== account.phone.CountryCode);
  // First of two rounds: without a Challenge the code is sent and PRO-1042 tells the client to ask
  // for it. Nothing has changed yet; the client repeats the whole request with the Challenge and
  // reaches the next block.
  if (isNewPhone && !body.Challenge) {
    sendCode(phone);
    throw new ApiFailure(400, 'PRO-1042', 'Confirm your new mobile number with the code we sent.');
  }
  if (isNewPhone) {
    // The code comes before the lookup, so a wrong code answers PRO-1036 even when the number is
    // taken.
    checkCode(body.Challenge);
    if (state.findByPhone(phone.CountryCode, phone.Number)) {
      throw new ApiFailure(400, 'PRO-1041', 'This mobile number belongs to another account.');
    }
    Object.assign(account, { phone, isPhoneVerified: true });
  }
  // An empty address is skipped here, unlike an empty first or last name below, which is refused.
  if (body.EmailAddress) {
    const email = readEmail(body.EmailAddress, state, account);
    // Sending the present address again must not cost the member the verified flag; a different
    // one has to be confirmed anew.
    if (email !== account.email) {
      Object.assign(account, { email, isEmailVerified: false });
    }
  }
  if (body.FirstName != null) {
    account.firstName = readName(body.FirstName, 'First');
  }
  if (body.LastName != null) {
    account.lastName = readName(body.LastName, 'Last');
  }
  if (body.Gender != null) {
    account.gender = String(body.Gender);
  }
  if (body.DateOfBirth != null) {
    account.dateOfBirth = String(body.DateOfBirth);
  }
  if (body.IdentityNumber != null) {
    account.identityNumber = String(body.IdentityNumber);
  }
  if (body.Language != null) {
    // The account stores a locale, not a language: its country stays and the language is swapped,
    // so the choice must be among that country's languages. The lookup relies on account.locale
    // being a key of SHOPS; otherwise the destructuring throws.
    const { country } = SHOPS.get(account.locale)!;
    const language = country.languages.find((code) => code === body.Language);
    if (!language) {
      throw new ApiFailure(400, 'PRO-1000', 'This language is not offered here.');
    }
    account.locale = buildLanguage(country, language).UrlLocale;
  }
}

export function registerProfileRoutes(api: FastifyInstance, state: MarketplaceState) {
  // The second parameter is for the route that has just created a member, since request.account is
  // the account that the request came with.
  const answerProfile = (request: FastifyRequest, account = request.account) =>
    buildProfile(account, state, request.ip);

  api.post('/token', (request) => {
    const member = signIn(readBody(request), state, request.shop);
    state.takeOverBasket(request.account, member);
    // OAuth counts expires_in in seconds: 365 days of 86,400 seconds make 31,536,000.
    return { access_token: state.getToken(member), token_type: 'Bearer', expires_in: 31_536_000 };
  });

  // The closed state travels in a header as 'true' or 'false'; the profile is sent in either case,
  // so it is up to the client to show the holding page.
  api.get('/profile', async (request, reply) => {
    const isClosed = await isStoreClosed(request.shop.country.iso);
    reply.header('x-holdingpage', String(isClosed));
    return answerProfile(request);
  });

  // Creates a member from a phone number with its code, from an e-mail address, or from both. The
  // checks all run before state.add, so a refused request leaves no half-made account behind.
  api.post('/profile', (request) => {
    const body = readBody(request);
    const phone = readPhone(body);
    if (phone) {
      checkCode(body.Challenge);
      if (state.findByPhone(phone.CountryCode, phone.Number)) {
        const field = 'profile.MobileNumber';
        throw new ApiFailure(400, 'PRO-1037', 'This mobile number has an account already.', field);
      }
    }
    // A country in the body wins over the shop of the request, provided that SHOPS has it as a
    // key; otherwise the locale of the request's shop is used.
    const iso = String(body.CountryIsoCode ?? request.shop.country.iso).toLowerCase();
    // With a phone the address may be left out and is stored as ''. Without one readEmail runs in
    // any case, so a body with neither is refused there.
    const member = createAccount({
      isMember: true,
      firstName: readName(body.FirstName, 'First'),
      lastName: readName(body.LastName, 'Last'),
      email: phone && !body.EmailAddress ? '' : readEmail(body.EmailAddress, state),
      password: readPassword(body.Password),
      locale: SHOPS.has(iso) ? iso : request.shop.locale,
      phone,
      isPhoneVerified: phone != null,
      creditMoves: body.InviteCode
        ? [{ type: 'earned', points: 50, daysAgo: 0, description: 'Welcome credits' }]
        : [],
      notifications: [
        {
          Title: 'Welcome: SALON10 takes 10% off orders from SGD 300',
          Description: 'Thank you for joining us.',
          LinkText: 'Shop now',
          hoursAgo: 0,
          BannerUrl: 'welcome.webp',
          Read: false,
          MobileUrlLink: '/newin',
        },
      ],
    });
    state.add(member);
    state.takeOverBasket(request.account, member);
    return answerProfile(request, member);
  });

  api.put('/profile', (request) => {
    const member = requireMember(request);
    changeProfile(member, readBody(request), state);
    return answerProfile(request);
  });

  registerPasswordRoutes(api, state);
  registerVerificationRoutes(api, state);
}

/**
 * By phone, resetpassword sends a code that setpassword takes as its Challenge. By e-mail,
 * resetpassword prints a link from createPasswordLink, while the other branch of setpassword
 * serves a member who is signed in.
 */
function registerPasswordRoutes(api: FastifyInstance, state: MarketplaceState) {
  api.post('/profile/resetpassword', (request) => {
    const body = readBody(request);
    if (body.IdentityProvider === 'Phone') {
      const phone = requirePhone(body);
      if (!state.findByPhone(phone.CountryCode, phone.Number)) {
        throw new ApiFailure(404, 'PRO-1017', 'No account has this mobile number.');
      }
      sendCode(phone);
    } else {
      const email = String(body.Email ?? '');
      // An empty or missing address skips the lookup and gets the same 404 as an unknown one.
      const member = email ? state.findByEmail(email) : undefined;
      if (!member) {
        throw new ApiFailure(404, 'PRO-1017', 'No account has this e-mail address.');
      }
      console.log(
        `E-mail to ${email}: choose a new password at ${createPasswordLink(request, member)}`,
      );
    }
    return { Status: 'Ok' };
  });

  api.post('/profile/setpassword', (request) => {
    const body = readBody(request);
    const password = readPassword(body.Password);
    let member: Account | undefined;
    if (body.IdentityProvider === 'Phone') {
      checkCode(body.Challenge);
      const phone = requirePhone(body);
      member = state.findByPhone(phone.CountryCode, phone.Number);
      if (!member) {
        throw new ApiFailure(404, 'PRO-1017', 'No account has this mobile number.');
      }
    } else {
      member = requireMember(request);
    }
    // Only a code that proves the number stands in for a forgotten password.
    const isForgotten = body.IdentityProvider === 'Phone' && body.OldPassword == null;
    // The change goes through for a forgotten password, for an account that has no password, or
    // with the right old one. Sending OldPassword along with a phone code brings the comparison
    // back.
    if (!isForgotten && member.password && member.password !== String(body.OldPassword ?? '')) {
      const field = 'profile.OldPassword';
      throw new ApiFailure(400, 'ATH-1002', 'Your present password is different.', field);
    }
    member.password = password;
    // The answer carries a token, so someone who came by phone code without being signed in can go
    // on as this member.
    return { Resource: state.getToken(member) };
  });
}

function registerVerificationRoutes(api: FastifyInstance, state: MarketplaceState) {
  api.post('/profile/sendregistrationotp', (request) => {
    sendCode(requirePhone(readBody(request)));
    return { Status: 'Ok' };
  });

  // Changes nothing: it tells the client whether the code is right. The code must be sent again,
  // as Challenge, when the profile is created.
  api.post('/profile/verifyotp', (request) => {
    const body = readBody(request);
    requirePhone(body);
    checkCode(body.Otp);
    return { Status: 'Ok' };
  });

  // Needs no sign-in: the code stands for the number, and the address with its password picks the
  // account that gets it.
  api.post('/profile/linkphone', (request) => {
    const body = readBody(request);
    const phone = requirePhone(body);
    checkCode(body.Otp);
    const member = state.findByEmail(body.EmailAddress);
    if (!member || member.password !== String(body.Password ?? '')) {
      throw new ApiFailure(400, 'ATH-1000', 'The e-mail address or the password is wrong.');
    }
    Object.assign(member, { phone, isPhoneVerified: true });
    return { Status: 'Ok' };
  });

  api.post('/profile/linkemail', (request) => {
    const member = requireMember(request);
    // Passing the member as owner lets them send the address they already have without it counting
    // as taken.
    member.email = readEmail(readBody(request).EmailAddress, state, member);
    return { Status: 'Ok' };
  });

  // The status is the answer: success when the address has an account, 404 when it has none.
  api.post('/profile/emailexists', (request) => {
    if (!state.findByEmail(readBody(request).EmailAddress)) {
      throw new ApiFailure(404, 'PRO-1017', 'No account has this e-mail address.');
    }
    return { Status: 'Ok' };
  });

  api.post('/profile/sendverifyemail', (request) => {
    const email = readText(readBody(request).Email, 'profile.EmailAddress');
    const member = state.findByEmail(email);
    // The answer is the same with or without an account; just the console line depends on it.
    if (member) {
      const link = `${APP}/?verifyEmailToken=verify-${member.id}`;
      console.log(`E-mail to ${email}: confirm your address at ${link}`);
    }
    return { Resource: { Email: email } };
  });

  api.post('/profile/verifyemail', (request) => {
    const token = String(readBody(request).Token ?? '');
    // Rebuilds the token of the link, 'verify-' and the id, for each member until one matches. A
    // missing Token becomes '' and cannot match, since every rebuilt token starts with 'verify-'.
    const member = state.findMember(({ id }) => token === `verify-${id}`);
    if (!member) {
      throw new ApiFailure(400, 'PRO-1052', 'This link is no longer valid.');
    }
    member.isEmailVerified = true;
    return { Resource: { IsEmailVerified: true } };
  });
}
