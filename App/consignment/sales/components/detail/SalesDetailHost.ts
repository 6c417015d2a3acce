import type { ReactNode } from 'react';
import type { Identifier } from '../../../../core/common/types/Identifier';
import type { NavigationDelegate } from '../../../../shell/stack/NavigationDelegate';
import type { ConsignmentRoutes, PriceChangeParameters } from '../../../routes';
import type { Workflow } from '../../logic/workflow';
import type { Decision } from '../../logic/workflowCodes';

/** What the view of a request asks of its screen: phones open routes, tablets boxes. */
export interface SalesDetailHost {
  navigator: NavigationDelegate;
  reload: () => void;
  /** Asks the seller once more, then sends the decision. */
  confirm: (decision: Decision, workflow: Workflow) => void;
  openCounterOffer: (offer: ConsignmentRoutes['salesOffer']) => void;
  openPriceChange: (prices: PriceChangeParameters) => void;
  /** A page of its own behind a button, or a form within the view. */
  payout:
    { open: (currencyCode: string) => void } | { render: (currencyCode: string) => ReactNode };
}

/** What each block of the view is given. */
export interface BlockProps {
  salesRequestId: Identifier;
  workflow: Workflow;
  host: SalesDetailHost;
}
