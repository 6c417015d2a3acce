import settings from 'corvane-settings';

const MARKETPLACE = new URL('/', settings.api.consumerApiUrl).href;

/** A member of the journey's own, and a way past the app to the server. */
export async function createMember() {
  const answer = await fetch(MARKETPLACE + 'trial-members', { method: 'POST' });
  const member = (await answer.json()) as { email: string; password: string; token: string };
  const headers = {
    authorization: 'Bearer ' + member.token,
    'content-type': 'application/json',
  };
  async function callApi<Answer>(method: string, path: string, body?: object): Promise<Answer> {
    const options = { method, headers, body: body && JSON.stringify(body) };
    return (await (await fetch(`${MARKETPLACE}api/sg/${path}`, options)).json()) as Answer;
  }
  return { ...member, callApi };
}
