/*
 * Lists the steps that follow a confirmed request, numbered and joined by a connector, with a card
 * of the appointment under a step that carries one. The caller decides the steps and their wording
 * through the NextStep records; here they are only laid out in the order given. The card combines
 * two sources: the shipment holds the address, date, time and number, while the step says whether
 * the number is to be shown.
 */
import { View } from 'react-native';
import type { SellBackSale } from '../../../core/common/types/SellBack';
import { formatDateString } from '../../../core/utils/dates';
import { LabelStore } from '../../../localisation/LabelStore';
import { StepRow } from '../../../ui/steps/StepRow';
import { CvnText } from '../../../ui/text/CvnText';
import { SellStyleFactory } from '../../components/SellStyleFactory';
import { TitledValue } from '../../components/TitledValue';
import { buildAppointmentTitles } from '../../detail/logic/describeSale';
import { CollectionType } from '../../logic/sellCodes';
import type { NextStep } from '../logic/buildNextSteps';
import { SellBackRequestConfirmStyleFactory } from './SellBackRequestConfirmStyleFactory';

const { getLabelWithKey } = LabelStore;

/**
 * Matched to the steps by position, so the first step gets the first picture. There are three: a
 * longer list of steps needs more pictures here, or the later rows get undefined as their icon.
 */
const NUMBERS = [
  require('../../../res/images/sellback-confirm-step1.png'),
  require('../../../res/images/sellback-confirm-step2.png'),
  require('../../../res/images/sellback-confirm-step3.png'),
];

type Shipment = SellBackSale['Shipment'];

export function NextSteps({ steps, shipment }: { steps: NextStep[]; shipment: Shipment }) {
  const table = SellBackRequestConfirmStyleFactory.getStyle().steps;
  const { text } = SellStyleFactory.getStyle();
  // Rows are linked except for the last: with three steps, indexes 0 and 1 are connected and index
  // 2 is not.
  return (
    <View style={table.styles}>
      <CvnText style={[text.bold, table.heading]}>
        {getLabelWithKey('SellBackRequestConfirmScreen-nextStep')}
      </CvnText>
      {steps.map((step, index) => (
        <StepRow
          key={index}
          number={index + 1}
          icon={NUMBERS[index]}
          isConnected={index < steps.length - 1}
        >
          <CvnText style={text.normal}>
            {step.isImportant && (
              <CvnText style={table.important}>
                {getLabelWithKey('SellBackRequestConfirmScreen-importantExclamation')}{' '}
              </CvnText>
            )}
            {step.text}
          </CvnText>
          {step.card && <CollectionCard shipment={shipment} {...step.card} />}
        </StepRow>
      ))}
    </View>
  );
}

interface CollectionCardProps {
  shipment: Shipment;
  hasContactNumber: boolean;
}

/**
 * The default covers an undefined shipment, not a null one; the fields read below are then simply
 * undefined.
 */
function CollectionCard({ shipment = {}, hasContactNumber }: CollectionCardProps) {
  const { normal } = SellStyleFactory.getStyle().text;
  // The title set follows the shipment type. Whatever is not a pick-up, a missing type included,
  // gets the drop-off titles.
  const titles = buildAppointmentTitles(
    shipment.Type === CollectionType.PickUp
      ? 'SellBackDetailScreen-pickUp'
      : 'SellBackDetailScreen-dropOff',
  );
  return (
    <View style={SellBackRequestConfirmStyleFactory.getStyle().steps.card}>
      <TitledValue title={titles.address}>
        <CvnText style={normal}>{shipment.Address}</CvnText>
        {hasContactNumber && <CvnText style={normal}>{shipment.ContactNumber}</CvnText>}
      </TitledValue>
      <TitledValue title={titles.date}>{formatDateString(shipment.Date)}</TitledValue>
      <TitledValue title={titles.time}>{shipment.Time}</TitledValue>
    </View>
  );
}
