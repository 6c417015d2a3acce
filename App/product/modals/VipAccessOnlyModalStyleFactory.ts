/*
 * Sizes the VIP modal for tablet or phone and for guest or member, and lays its text at the bottom
 * of a picture that fills the box.
 */
import { GridLayout } from '../../core/common/GridLayout';
import { Colors, Texts } from '../../core/common/styleTokens';

export const VipAccessOnlyModalStyleFactory = {
  // On a phone the box is 400 high for a member and 440 for a guest, on a tablet 420 and 460. The
  // width depends on the device alone.
  getStyle(isAuthenticated: boolean) {
    const { isTablet } = GridLayout;
    /** The pictures' own sizes; a guest's is taller by the button. */
    const height = (isTablet ? 420 : 400) + (isAuthenticated ? 0 : 40);
    // Shared by the titles and the description, which stand in white on the picture.
    const text = { ...Colors.white, textAlign: 'center' } as const;
    return {
      styles: { ...Colors._transparent, width: isTablet ? 600 : 335, height },
      picture: { position: 'absolute', width: '100%', height: '100%' },
      content: {
        flex: 1,
        justifyContent: 'flex-end',
        paddingBottom: 22,
        paddingHorizontal: isTablet ? 90 : 30,
      },
      title: {
        ...text,
        ...(isTablet ? Texts.Georgia_25_400 : Texts.Georgia_18_400),
        letterSpacing: 1,
        marginTop: 4,
      },
      description: { ...text, ...Texts.Lato_14_400, lineHeight: 20, marginTop: 12 },
      button: { height: 33, marginTop: 18, alignSelf: 'center', width: isTablet ? 200 : '100%' },
      buttonText: { ...Colors.black, ...Texts.Lato_12_900 },
      closeButton: { position: 'absolute', top: 3, right: 3, padding: 14 },
      closeIcon: { width: 16, height: 16 },
    } as const;
  },
};
