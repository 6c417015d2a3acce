/*
 * Answers a member's notifications and coupons, with dates worked out from relative ages. Both
 * notification routes share one mapper and differ in the filter they give it and in the flag they
 * set on the stored entries.
 */
import type { FastifyInstance } from 'fastify';
import { DAY, HOUR } from '../data/time';
import { requireMember } from '../requireMember';
import type { Account } from '../state';

/** What waits for a member: notifications and coupons. */
export function registerInboxRoutes(api: FastifyInstance) {
  // Taken once at registration, so an entry keeps the same date on every request instead of moving
  // along with the clock.
  const openedAt = Date.now();
  const answerNotifications = (member: Account, isWanted: (isRead: boolean) => boolean) =>
    member.notifications
      .filter(({ Read }) => isWanted(Read))
      .map(({ hoursAgo, Title, Description, LinkText, BannerUrl, Read, MobileUrlLink }) => ({
        Title,
        Description,
        LinkText,
        BannerUrl,
        Read,
        MobileUrlLink,
        // UTC without an offset, as the inbox expects it.
        CreatedOnUtc: new Date(openedAt - hoursAgo * HOUR).toISOString().slice(0, 19),
      }));

  api.get('/profile/notifications', (request) => {
    const member = requireMember(request);
    // Built before the flags change, so this answer still shows which entries were unread.
    const answer = answerNotifications(member, () => true);
    // Having seen the whole list, nothing is new any more.
    member.notifications.forEach((entry) => (entry.Read = true));
    return answer;
  });

  api.get('/profile/notifications/unread', (request) => {
    const member = requireMember(request);
    // Sets isSeen and leaves Read alone, so the entries keep coming back here until the full list
    // is fetched.
    member.notifications.forEach((entry) => (entry.isSeen = true));
    return answerNotifications(member, (isRead) => !isRead);
  });

  api.get('/profile/coupons', (request) =>
    requireMember(request).coupons.map(({ code, description, expiresInDays }) => ({
      Code: code,
      Description: description,
      ExpiresOn: new Date(openedAt + expiresInDays * DAY).toISOString(),
    })),
  );
}
