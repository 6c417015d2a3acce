import { UserService } from '../../core/api/UserService';
import { getText } from '../../core/common/getText';

/** Gives the address to which the server has written. A failure raises no app-wide event. */
export async function sendVerificationEmail(email: string): Promise<string> {
  const answer = await UserService.sendEmailVerification(email);
  return getText(answer.Resource?.Email) || email;
}
