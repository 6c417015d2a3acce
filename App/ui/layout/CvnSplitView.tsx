import { Children, isValidElement, type ComponentType, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { GridLayout } from '../../core/common/GridLayout';

interface PaneProps {
  /** Share of the width on tablets; a flex in `style` wins. */
  weight?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

interface WrapperProps<Inputs> {
  shouldWrap: boolean;
  compType: ComponentType<Inputs>;
  children?: ReactNode;
}

/** Builds never keep the names of functions, so the panes carry theirs. */
const LEFT = 'CvnLeftView';
const RIGHT = 'CvnRightView';

function Pane({ weight = 1, style, children }: PaneProps) {
  return <View style={[{ flex: weight }, style]}>{children}</View>;
}

const LeftView = (props: PaneProps) => <Pane {...props} />;
LeftView.displayName = LEFT;

const RightView = (props: PaneProps) => <Pane {...props} />;
RightView.displayName = RIGHT;

/** The one child, or nothing when there are several: a layout for one would break with more. */
function getOnlyChild(children: ReactNode): ReactNode {
  const list = Children.toArray(children);
  return list.length === 1 ? list[0] : null;
}

const Phone = ({ children }: { children?: ReactNode }) =>
  GridLayout.isTablet ? null : getOnlyChild(children);
Phone.displayName = 'CvnPhoneOnly';

const Tablet = ({ children }: { children?: ReactNode }) =>
  GridLayout.isTablet ? getOnlyChild(children) : null;
Tablet.displayName = 'CvnTabletOnly';

/** Makes a card pressable as a whole on one layout and leaves it bare on the other. */
function Wrapper<Inputs>(props: WrapperProps<Inputs> & Inputs) {
  const { shouldWrap, compType: Component, ...inputs } = props;
  return shouldWrap ? <Component {...(inputs as Inputs & object)} /> : getOnlyChild(props.children);
}
Wrapper.displayName = 'CvnWrapper';

function findPane(children: ReactNode[], name: string) {
  return children
    .filter(isValidElement<PaneProps>)
    .find(
      ({ type }) => typeof type !== 'string' && 'displayName' in type && type.displayName === name,
    );
}

interface CvnSplitViewProps {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Two panes: side by side on tablets, the left one's content above the right one's on phones. */
export function CvnSplitView({ style, children }: CvnSplitViewProps) {
  const list = Children.toArray(children);
  const left = findPane(list, LEFT);
  const right = findPane(list, RIGHT);
  if (GridLayout.isTablet) {
    return (
      <View style={[{ flexDirection: 'row' }, style]}>
        {left && <Pane {...left.props} />}
        {right && <Pane {...right.props} />}
      </View>
    );
  }
  return (
    <View style={style}>
      {left?.props.children}
      {right?.props.children}
    </View>
  );
}

CvnSplitView.LeftView = LeftView;
CvnSplitView.RightView = RightView;
CvnSplitView.Phone = Phone;
CvnSplitView.Tablet = Tablet;
CvnSplitView.Wrapper = Wrapper;
