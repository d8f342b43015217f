import { Image, Text, View } from 'react-native';
import { TASK_STATUS, type TaskActionType } from '../actions';
import { Button } from '../Button';
import { componentTheme } from '../theme';
import { fontStyles } from './fonts';
import { LimitMessage } from './LimitMessage';
import { type CardProps } from './TaskCard';
import { FooterStyles, HeaderStyles, TaskStyles } from './taskStyles';

const { image, string, testids } = componentTheme;

/** A bookable or booked shift. */
export function TaskToReserve(props: CardProps) {
  const { task } = props;
  const { regular, bold } = fontStyles(props);
  return (
    <View style={TaskStyles.taskContainer}>
      <View style={HeaderStyles.titleContainer}>
        <Text style={[HeaderStyles.taskTitle, regular]}>{string.bookings}</Text>
      </View>
      <View style={HeaderStyles.productContainer}>
        <Text style={[HeaderStyles.productText, bold]} testID={testids.tasks.brand}>
          {task.product}
        </Text>
      </View>
      <Text style={[HeaderStyles.orderText, regular]}>{task.description}</Text>
      <Footer {...props} />
    </View>
  );
}

function Footer(props: CardProps) {
  const { regular, bold } = fontStyles(props);
  const { id, title, product, status, totalReward: reward } = props.task;

  const button = (type: TaskActionType, text: string, testID: string) => (
    <View style={FooterStyles.buttons}>
      <Button
        text={text}
        textStyle={[FooterStyles.whiteText, bold]}
        containerStyle={[FooterStyles.fullWidthButton, FooterStyles.blueBackground]}
        onPress={() =>
          props.onPressHandler?.({ type, payload: { id, title, product, reward, status } })
        }
        testID={testID}
      />
    </View>
  );

  switch (status) {
    case TASK_STATUS.reservedByOther:
    case TASK_STATUS.justReservedByOther:
      return <Text style={[FooterStyles.redText, regular]}>{string.reservedByOther}</Text>;
    case TASK_STATUS.disabled:
      return (
        <View style={FooterStyles.centeredContent}>
          <Image
            source={image.icon.Disabled}
            resizeMode="contain"
            style={FooterStyles.disabledIcon}
          />
          <Text style={[FooterStyles.textStyle, regular]}>{string.userTypeNotAllowed}</Text>
        </View>
      );
    case TASK_STATUS.limit:
    case TASK_STATUS.limitBellvo:
      return <LimitMessage fonts={props} />;
    case TASK_STATUS.reserved:
    case TASK_STATUS.reservedByMe:
      return (
        <>
          <Text style={[FooterStyles.confirmMessagePenalty, regular]}>{string.avoidCancel}</Text>
          {button('CANCEL', string.cancelRes, testids.forms.buttonCancel)}
        </>
      );
    default:
      return button('RESERVE', string.reserveTask, testids.forms.buttonReserve);
  }
}
