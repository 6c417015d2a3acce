/*
 * Draws the shortcut rows it is given, one `View` for each inner array, and hands a pressed cell's
 * route to `onOpen`. It keeps no state and doesn't decide which shortcuts exist. An undefined
 * `balance` leaves out both the dot on the icon and the amount under the label.
 */
import { Image, View } from 'react-native';
import type { RouteProps } from '../../../shell/routes/RouteProps';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../ui/text/CvnText';
import type { ProfileGridCell } from '../logic/buildShortcutRows';
import { NewBadge } from './NewBadge';
import { ProfileStyleFactory } from './ProfileStyleFactory';

interface ShortcutGridProps {
  rows: ProfileGridCell[][];
  onOpen: (route: RouteProps) => void;
}

/**
 * Cells are keyed by the name of their route, so two cells in one row must not share a route name.
 * A press passes on a shallow copy of the route.
 */
export function ShortcutGrid({ rows, onOpen }: ShortcutGridProps) {
  const { grid } = ProfileStyleFactory.getStyle();
  return rows.map((cells, row) => (
    <View key={row} style={grid.row}>
      {cells.map(({ label, icon, route, isNew, balance }, column) => (
        <TouchSurface
          key={route.name}
          style={[grid.cell, column > 0 && grid._divided]}
          onPress={() => onOpen({ ...route })}
          role="button"
        >
          <View>
            <Image source={icon} style={grid.icon} />
            {balance !== undefined && <View style={grid.dot} />}
          </View>
          <CvnText style={grid.label} numberOfLines={1}>
            {label}
          </CvnText>
          {balance !== undefined && <CvnText style={grid.balance}>{balance}</CvnText>}
          {isNew && (
            <View style={grid.badge}>
              <NewBadge />
            </View>
          )}
        </TouchSurface>
      ))}
    </View>
  ));
}
