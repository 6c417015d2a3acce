/** The page of the affiliate programme. The app shows its `Url` as the title. */
export const AFFILIATE_PAGE = {
  Url: 'Affiliate Program',
  Html: `<meta name="viewport" content="width=device-width, initial-scale=1">
<main style="font: 15px/1.6 sans-serif; color: #222; max-width: 600px; margin: 32px auto; padding: 0 20px">
  <h1 style="font: 26px Georgia, serif">Share what you love</h1>
  <p>Recommend Corvane to your readers and earn 6% of every order that they place.</p>
  <ul>
    <li>Commission on new and pre-owned pieces alike</li>
    <li>Thirty days between a visit and the order</li>
    <li>A first look at every event</li>
  </ul>
  <p>Write to affiliates@corvane.test, and we will answer within two working days.</p>
</main>`,
};
