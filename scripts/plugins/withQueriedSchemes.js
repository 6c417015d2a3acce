const { withAndroidManifest } = require('expo/config-plugins');

/** From Android 11 an app sees only those others that open a scheme which its manifest names. */
module.exports = (config, schemes) =>
  withAndroidManifest(config, (android) => {
    const { manifest } = android.modResults;
    const [queries] = (manifest.queries ??= [{}]);
    const known = (queries.intent ??= []).map(({ data }) => data?.[0].$['android:scheme']);
    for (const scheme of schemes.filter((name) => !known.includes(name))) {
      queries.intent.push({
        action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
        data: [{ $: { 'android:scheme': scheme } }],
      });
    }
    return android;
  });
