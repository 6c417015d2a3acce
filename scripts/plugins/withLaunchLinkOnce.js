/**
 * While Expo generates the Android project, this plugin writes two Kotlin overrides into the main
 * activity, so that a link is followed when it arrives and not again when the activity is
 * recreated or reopened from the recent apps.
 */
const { CodeGenerator, withMainActivity } = require('expo/config-plugins');

const OVERRIDES = `  // Opened again after the system has ended the app, it is given the link of its first start. The
  // recent apps hand that over too where no state was kept: after an update, or a start of the phone.
  override fun onPostCreate(savedInstanceState: Bundle?) {
    super.onPostCreate(savedInstanceState)
    val fromHistory = android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY
    if (savedInstanceState != null || (intent.flags and fromHistory) != 0) {
      intent.data = null
    }
  }

  // A link that opens such an app comes here, before React can hear it: React asks for it later.
  override fun onNewIntent(intent: android.content.Intent) {
    if (!window.decorView.isAttachedToWindow) {
      setIntent(intent)
    }
    super.onNewIntent(intent)
  }
`;

/** Android keeps the link that started the app, and would have it followed at every return. */
module.exports = (config) =>
  withMainActivity(config, (android) => {
    // Offset 0 puts the block directly above the line of onCreate, inside the class. The tag marks
    // it, so another run finds it and does not declare the methods twice.
    android.modResults.contents = CodeGenerator.mergeContents({
      src: android.modResults.contents,
      newSrc: OVERRIDES,
      tag: 'launch-link-once',
      anchor: /override fun onCreate\(/,
      offset: 0,
      comment: '  //',
    }).contents;
    return android;
  });
