/*
 * Shows a notice about an order picked below the required level, with the deleted and the
 * under-picked lines beneath the text. The audit supplies the figures for the message and the
 * summary supplies the lines; nothing is calculated here beyond leaving out lines that are not
 * short. The two buttons hand the decision back to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { roundTo } from '@/services/picking/pickingReports';
import { color } from '@/theme/color';
import { type Glyph } from '@/theme/glyphs';
import { icons } from '@/theme/icons';
import { tokens } from '@/theme/tokens';
import { NoticeModal } from '../shared/NoticeModal';
import { type Audit, type OrderSummary, type SummaryLine } from './summaryRules';

const { space } = tokens.qo;

/**
 * Each row reads picked over ordered, so 1.5 picked of 2 shows as '1.5 / 2'. Both numbers are
 * rounded to two decimals for display only. Rows are keyed by product id, so a product may appear
 * just once within a section.
 */
function Section({ title, icon, lines }: { title: string; icon: Glyph; lines: SummaryLine[] }) {
  return (
    <View style={styles.section}>
      <View style={styles.row}>
        <Icon name={icon} size={20} color={color.neutral.x600} />
        <QoText role="heading" type="subtitle1" color={color.neutral.x700}>
          {title}
        </QoText>
      </View>
      {lines.map(({ product, quantity, ordered }) => (
        <View key={product.id} style={styles.row}>
          <QoText type="body2" style={styles.name}>
            {product.name}
          </QoText>
          <QoText type="subtitle1" color={color.negative.x700}>
            {`${roundTo(quantity, 2)} / ${roundTo(ordered, 2)}`}
          </QoText>
        </View>
      ))}
    </View>
  );
}

type Props = {
  audit: Audit;
  summary: OrderSummary;
  /**
   * Upper button: the user chooses to go back to the products.
   */
  onPressProducts: () => void;
  /**
   * Bottom button: the user carries on with the order as it is.
   */
  onPressContinue: () => void;
};

/** Warns that the order misses the store's minimum fill rate, and lists what is short. */
export function AuditModal({ audit, summary, onPressProducts, onPressContinue }: Props) {
  // Deleted lines are listed as they are. Modified ones are first cut down to those below the
  // ordered quantity: with 2 ordered, a quantity of 1 is listed, while 2 or 3 is not.
  const { deleted, modified } = summary;
  return (
    <NoticeModal
      iconSize={64}
      headerText={strings.audit_warning_title}
      bodyText={strings.audit_warning_copy(audit.picked, audit.total, audit.min, audit.expected)}
      bodyView={
        <>
          {deleted.length > 0 ? (
            <Section title={strings.deleted} icon={icons.delete} lines={deleted} />
          ) : null}
          {modified.length > 0 ? (
            <Section
              title={strings.modified}
              icon={icons.arrowURightTopBold}
              lines={modified.filter(({ quantity, ordered }) => quantity < ordered)}
            />
          ) : null}
        </>
      }
      upperButtonText={strings.audit_warning_cta}
      upperButtonHandler={onPressProducts}
      bottomButtonText={strings.audit_warning_cancel}
      bottomButtonhandler={onPressContinue}
    />
  );
}

const styles = StyleSheet.create({
  section: { gap: space.x1, marginTop: space.x4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x2 },
  name: { flex: 1 },
});
