/*
 * Shows a condition label for a grade, and nothing at all when the grade is empty.
 */
import { ProductConditionLabel } from '../../../catalogue/components/ProductConditionLabel';

export function GradeRibbon({ grade, isInRow }: { grade: string; isInRow?: boolean }) {
  return grade ? (
    <ProductConditionLabel
      item={{ IsPreOwned: true, Condition: grade }}
      isFromProductItem={isInRow}
    />
  ) : null;
}
