/*
 * Opens reward, penalty and platform notices from a row of buttons. Each button stores its own
 * name in one shared state value, and the render compares that value with the known names to
 * decide which modal to mount. Closing any of them resets the value, while the ribbon is shown all
 * the time.
 */
import { useState } from 'react';
import { QoButton } from '@/app-components/QoButton';
import { RewardsModal } from '@/app-components/rewards/RewardsModal';
import { OsAlertModal, ShopperWarningModal } from '@/app-components/tasks/TaskDialogs';
import { InfoRibbon } from '@/screens/quests/shared/InfoRibbon';
import { Sample } from './Sample';

/**
 * `status` serves as button key, label and lookup key, so it has to stay unique and differ from
 * 'penalty' and 'androidOnly'.
 */
const changes = [
  { status: 'LEVEL_UP', rewardLevel: 'GOLD', limitOfBookings: 15 },
  { status: 'LEVEL_DOWN', rewardLevel: 'BRONZE', limitOfBookings: 5 },
  { status: 'AT_RISK', rewardLevel: 'SILVER', limitOfBookings: 10 },
  { status: 'BLOCKED', rewardLevel: 'GOLD', limitOfBookings: 0 },
];

/** Notices shown on the stores screen and in a store's task list. */
export function NoticeSamples() {
  // A single name, rather than a flag per modal, means that opening one notice replaces another.
  const [open, setOpen] = useState('');
  const close = () => setOpen('');
  const opener = (name: string) => (
    <QoButton key={name} size="small" type="secondary" label={name} onPress={() => setOpen(name)} />
  );
  // 'AT_RISK' finds the SILVER entry with its limit of 10. 'penalty' finds nothing, so no rewards
  // modal is mounted beside the warning.
  const change = changes.find(({ status }) => status === open);
  return (
    <>
      <Sample name="RewardsModal" row>
        {changes.map(({ status }) => opener(status))}
      </Sample>
      <Sample name="ShopperWarningModal, OsAlertModal" row>
        {opener('penalty')}
        {opener('androidOnly')}
      </Sample>
      <Sample name="InfoRibbon">
        <InfoRibbon text="Turno en progreso: 09:00 - 13:00" />
      </Sample>
      {change ? (
        <RewardsModal {...change} handleCloseButton={close} handleTextButton={close} />
      ) : null}
      {open === 'penalty' ? <ShopperWarningModal onPressHandler={close} /> : null}
      {open === 'androidOnly' ? <OsAlertModal onPressHandler={close} /> : null}
    </>
  );
}
