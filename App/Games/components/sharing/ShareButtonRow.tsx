/*
 * Lays out a row of share buttons chosen by name. Each name is looked up in `TARGETS` for its icon
 * and its app, and the entry is spread into a `ShareButton` along with the link and the text.
 * WhatsApp gets its own message, and the other targets share one.
 */
import { type ImageSourcePropType, View } from 'react-native';
import type { ShareApp } from '../../../core/platform/share';
import { ShareButton, type ShareSource } from '../../../ui/sharing/ShareButton';
import { SharingStyleFactory } from './SharingStyleFactory';

interface Target {
  icon: ImageSourcePropType;
  /** Without it, the button opens the system's sheet. */
  social?: ShareApp;
  /**
   * Given to targets that have a name but no `social`, such as 'weibo'; their buttons still count
   * as not being for a specific app.
   */
  appName?: string;
}

/**
 * `satisfies` checks the entries against `Target` yet keeps the exact keys and each entry's own
 * shape. The row tests for the presence of the `social` key, so an entry without an app must omit
 * the key rather than set it to undefined.
 */
const TARGETS = {
  facebook: {
    icon: require('../../../res/images/icon-social-media-facebook-white.png'),
    social: 'facebook',
  },
  whatsapp: {
    icon: require('../../../res/images/icon-social-media-whatsapp.png'),
    social: 'whatsapp',
  },
  instagram: {
    icon: require('../../../res/images/icon-social-media-instragram.png'),
    social: 'instagram',
  },
  twitter: {
    icon: require('../../../res/images/icon-social-media-twitter.png'),
    social: 'twitter',
  },
  email: { icon: require('../../../res/images/icon-social-media-mail.png'), social: 'email' },
  weibo: { icon: require('../../../res/images/icon-social-media-weibo.png'), appName: 'weibo' },
  wechat: { icon: require('../../../res/images/icon-social-media-wechat.png'), appName: 'wechat' },
  qq: { icon: require('../../../res/images/icon-social-media-qq.png'), appName: 'qq' },
  more: { icon: require('../../../res/images/icon-social-media-more.png') },
  moreInGrey: { icon: require('../../../res/images/icon-social-media-more-gray.png') },
} satisfies Record<string, Target>;

export type ShareTarget = keyof typeof TARGETS;

interface ShareButtonRowProps {
  /**
   * Drawn in this order. The names also serve as React keys, so a name may appear once.
   */
  targets: readonly ShareTarget[];
  source: ShareSource;
  url: string;
  message: string;
  whatsAppMessage: string;
}

export function ShareButtonRow(props: ShareButtonRowProps) {
  const { targets, source, url, message, whatsAppMessage } = props;
  const { buttons, button, icon } = SharingStyleFactory.getStyle();
  return (
    <View style={buttons}>
      {targets.map((name) => (
        <ShareButton
          key={name}
          {...TARGETS[name]}
          isForSpecificApp={'social' in TARGETS[name]}
          source={source}
          url={url}
          message={name === 'whatsapp' ? whatsAppMessage : message}
          style={button}
          iconStyle={icon}
        />
      ))}
    </View>
  );
}
