/*
 * Draws the upper part of a card. `headerLayout` maps the status to a set of flags, and TaskHeader
 * uses them together with the data to decide which rows appear. A stacked layout returns early
 * with totals; otherwise title, product, order, store and notes follow in a fixed order. The
 * helper components get the whole props by spread, so values written after a spread win over the
 * task's raw ones.
 */
import { Image, type ImageSourcePropType, Text, View } from 'react-native';
import { type OrdersBySlot, type TaskHolder } from '@/model/FormattedQuest';
import { type TagRecord } from '../tags/byPriority';
import { Tags } from '../tags/Tags';
import { componentTheme } from '../theme';
import { headerLayout, isBatchId } from './headerLayout';
import { HeaderRow, type HeaderFonts } from './HeaderRow';
import { OrderBlock } from './OrderBlock';
import { CancelNote, HolderRow, SoftRejectBadge, SoftRejectDeadline } from './TaskHeaderNotes';
import { HeaderStyles as styles } from './taskStyles';

const { image, string, testids } = componentTheme;

export type TaskHeaderProps = HeaderFonts & {
  status?: string;
  id?: string;
  title?: string;
  product?: string;
  currency?: string;
  reward?: string | number | false | null;
  totalTasks?: number | null;
  store?: string;
  /** One order's id, or those of a batch joined by commas. */
  orderId?: string;
  pickingTime?: string;
  deliveryTime?: string;
  /**
   * False or an empty string makes OrderBlock use its standard label; the same holds for
   * `endOfText`.
   */
  startOfText?: string | false;
  endOfText?: string | false;
  endOfValue?: string | false;
  cancelTime?: string;
  onTime?: boolean;
  pronto?: boolean;
  countSoftReject?: number;
  maxSoftReject?: number;
  dueTime?: string;
  infoUserTask?: TaskHolder;
  tags?: readonly TagRecord[] | null;
  shifts?: OrdersBySlot | null;
  shiftDate?: string;
  onPressCallHandler?: (holder: { phoneNumber: string }) => void;
};

/** A task's details and reward. */
export function TaskHeader(props: TaskHeaderProps) {
  const layout = headerLayout(props.status);
  const { regularFont: regular } = props;
  const reward = rewardText(props.currency, props.reward);
  // One flag controls both the badge at the top and the deadline further down, so they appear
  // together. A missing count is treated as 0.
  const rejected = layout.softRejects && (props.countSoftReject ?? 0) > 0;

  if (layout.stack) {
    // `reward={undefined}` has to follow the spread: the raw reward would otherwise show in the
    // product row as well as in the total row below.
    return (
      <View>
        <Title {...props} />
        <ProductRow {...props} reward={undefined} />
        <HeaderRow label={string.totalTasks} value={props.totalTasks ?? undefined} {...props} />
        <HeaderRow
          label={string.totalRewards}
          value={reward}
          testID={testids.tasks.reward}
          {...props}
        />
      </View>
    );
  }

  // The holder row and the cancel note exclude each other. If the layout asks for a holder but the
  // task has none, the note can still appear.
  return (
    <View>
      {rejected ? <SoftRejectBadge {...props} /> : null}
      <Title {...props} />
      <ProductRow {...props} reward={reward} mark={markOf(layout.mark, props.onTime)} />
      {layout.delayWarning && !props.onTime ? (
        <Text style={[styles.delayed, regular]}>
          {`${string.warningDelayed} ${string.warningDelayed2}`}
        </Text>
      ) : null}
      {layout.id && props.id ? (
        <HeaderRow label="ID:" value={props.id} testID={testids.tasks.orderId} {...props} />
      ) : null}
      {layout.order ? <OrderBlock {...props} /> : null}
      {layout.store && props.store ? (
        <Text style={[styles.store, regular]}>{props.store}</Text>
      ) : null}
      {rejected ? <SoftRejectDeadline {...props} /> : null}
      {layout.holder && props.infoUserTask ? (
        <HolderRow {...props} holder={props.infoUserTask} />
      ) : layout.cancelNote ? (
        <CancelNote {...props} />
      ) : null}
    </View>
  );
}

/** 0.00 is a valid reward; only an empty or missing value hides it. */
function rewardText(currency = '$', reward?: string | number | false | null) {
  // The "$" default replaces an undefined currency alone: 12.5 gives "$12.5", but with an empty
  // currency "12.5". The result is text, so a reward of 0 becomes "$0" and passes the truthiness
  // check in ProductRow.
  return reward === undefined || reward === null || reward === false || reward === ''
    ? undefined
    : `${currency}${reward}`;
}

function markOf(mark: 'confirmed' | 'onTime' | undefined, onTime?: boolean) {
  if (!mark) return undefined;
  // A "confirmed" mark ignores `onTime`; an "onTime" mark turns into the red warning when `onTime`
  // is false or missing.
  return mark === 'confirmed' || onTime ? image.icon.Confirm : image.icon.WarningRed;
}

function Title({ tags, orderId, pronto, title, regularFont }: TaskHeaderProps) {
  // Tags take the place of the title and the pronto mark. A batch keeps its title even if it has
  // tags.
  if (tags && tags.length > 0 && !isBatchId(orderId)) return <Tags tags={tags} />;
  return (
    <View style={styles.titleContainer}>
      {pronto ? (
        <>
          <Image source={image.icon.Pronto} resizeMode="contain" style={styles.expressMark} />
          <Text style={[styles.expressText, regularFont]}>{string.pronto}</Text>
        </>
      ) : null}
      <Text style={[styles.taskTitle, regularFont]}>{title}</Text>
    </View>
  );
}

type ProductRowProps = HeaderFonts & {
  product?: string;
  reward?: string;
  mark?: ImageSourcePropType;
};

/**
 * Expects the reward as finished text with its currency, and leaves out the mark or reward when
 * missing.
 */
function ProductRow({ product, reward, mark, boldFont, boldWeight }: ProductRowProps) {
  // Nested in the style arrays below; React Native flattens them and later entries win, so the
  // passed fonts override the base style.
  const text = [styles.productText, boldFont, boldWeight];
  return (
    <View style={styles.productContainer}>
      {mark ? <Image source={mark} resizeMode="contain" style={styles.mark} /> : null}
      <Text style={[text, styles.product]} testID={testids.tasks.brand}>
        {product}
      </Text>
      {reward ? (
        <Text style={[text, styles.reward]} testID={testids.tasks.reward}>
          {reward}
        </Text>
      ) : null}
    </View>
  );
}
