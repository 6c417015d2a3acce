/*
 * Checks that a token set on ApiClient doesn't turn up in the headers of an estimate request.
 */
import { ApiClient } from '../../core/api/ApiClient';
import { fakeServer } from '../../core/testing/fakeServer';
import { PromotionMessageService } from './PromotionMessageService';

test("the instalment provider never sees the member's token", async () => {
  ApiClient.setAPIToken({ token: 'secret' });
  const requests = fakeServer({});
  await expect(
    PromotionMessageService.getPromotionMessage({ amountInCents: 500 }),
  ).rejects.toThrow();
  // Read after the rejection has been awaited, when the request is already recorded.
  expect(JSON.stringify(requests[0].headers)).not.toContain('secret');
});
