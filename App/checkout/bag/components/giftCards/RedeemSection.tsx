/*
 * Wraps the field for a gift code, given as children, in a foldable bar with a title, a
 * description and notes. It holds no state and passes each toggle on to the owner.
 */
import type { ReactNode } from 'react';
import { GridLayout } from '../../../../core/common/GridLayout';
import { labelsOf } from '../../../../localisation/LabelStore';
import { ToggleBar } from '../../../../ui/folding/ToggleBar';
import { BagStyleFactory } from '../BagStyleFactory';

interface RedeemSectionProps {
  startsCollapsed: boolean;
  /**
   * Disables the bar itself; the children aren't told and need their own handling.
   */
  isBlocked: boolean;
  onToggle: (isCollapsed: boolean) => void;
  children: ReactNode;
}

/**
 * The prefix is longer here than in the other bag components: 'fieldTitle' stands for the key
 * 'cartScreen-giftCard-fieldTitle'.
 */
const getLabel = labelsOf('cartScreen-giftCard-');

/** Folds the field of a gift code away until somebody has one. */
export function RedeemSection({
  startsCollapsed,
  isBlocked,
  onToggle,
  children,
}: RedeemSectionProps) {
  const { redeem: table, _tabletCard } = BagStyleFactory.getStyle();
  return (
    <ToggleBar
      isOpen={startsCollapsed}
      isDisabled={isBlocked}
      onToggle={onToggle}
      arrowType="black_triangle"
      title={getLabel('fieldTitle')}
      desc={getLabel('fieldDesc')}
      fieldComponent={children}
      notes={getLabel('fieldNotes')}
      containerContentStyle={[table.styles, GridLayout.isTablet && _tabletCard]}
      headerStyle={table.header}
      detailStyle={table.detail}
      notesStyle={table.notes}
    />
  );
}
