/*
 * Displays the reservation and reward components with fixed data: booking limits, a week of
 * fulfilment, warning bars, reward levels, rules and trainings. The arrays at the top feed the
 * chart, the level table and the training card, and the remaining figures are written straight
 * into the props. Nothing is computed, so related numbers have to be kept in step by hand.
 */
import { FulfillmentGraphics } from '@/app-components/rewards/FulfillmentGraphics';
import { FulfillmentHeader } from '@/app-components/rewards/FulfillmentHeader';
import { ReservationHeader } from '@/app-components/rewards/ReservationHeader';
import { ReservationRules } from '@/app-components/rewards/ReservationRules';
import { RewardLevels } from '@/app-components/rewards/RewardLevels';
import { WarningBar } from '@/app-components/rewards/WarningBar';
import { TrainingCard } from '@/app-components/trainings/TrainingCard';
import { Sample } from './Sample';

/**
 * In each day the total is completed plus unfulfilled, as in 3 + 1 = 4; the last day covers all
 * zeros. Over the week that makes 17 completed and 4 unfulfilled, and 17 of 21 is about 81 %. The
 * fulfilment header repeats these figures and the first and last day, so edit both together.
 */
const week = [
  { weekday: 'mon', date: '11', completedTasks: 3, unfulfilledTasks: 1, totalTasks: 4 },
  { weekday: 'tue', date: '12', completedTasks: 0, unfulfilledTasks: 2, totalTasks: 2 },
  { weekday: 'wed', date: '13', completedTasks: 14, unfulfilledTasks: 1, totalTasks: 15 },
  { weekday: 'thu', date: '14', completedTasks: 0, unfulfilledTasks: 0, totalTasks: 0 },
];

/**
 * The second level has no `compliance`, which shows a row without it.
 */
const levels = [
  { rewardLevel: 'GOLD', reservationsAvailable: 15, requirements: '95 %', compliance: 'Semanal' },
  { rewardLevel: 'SILVER', reservationsAvailable: 10, requirements: '80 %' },
];

/**
 * Sections with a title and their modules. `completed` is left out of the second module rather
 * than set to false.
 */
const trainings = [
  {
    title: 'Obligatorios',
    data: [{ title: 'Acomodo de anaquel', completed: true, moduleId: '1' }],
  },
  { title: 'Opcionales', data: [{ title: 'Trato con el cliente', moduleId: '2' }] },
];

export function ReservationSamples() {
  // Of the three warning bars, just the blocked one is given a day and time of reactivation.
  return (
    <>
      <Sample name="ReservationHeader" bare>
        <ReservationHeader
          rewardLevel="GOLD"
          limitOfBookings={15}
          currentBookings={2}
          completedBookings={17}
        />
      </Sample>
      <Sample name="FulfillmentHeader, FulfillmentGraphics" bare>
        <FulfillmentHeader
          rewardLevel="SILVER"
          fulfillmentRate={81}
          startDate="11/05"
          endDate="14/05"
          completedTasks={17}
          unfulfilledTasks={4}
        />
        <FulfillmentGraphics weekData={week} />
      </Sample>
      <Sample name="WarningBar, RewardLevels" bare>
        <WarningBar rewardLevel="BRONZE" />
        <WarningBar rewardLevel="SILVER" />
        <WarningBar rewardLevel="BLOCKED" reactivationDay="domingo" reactivationTime="21:00" />
        <RewardLevels levelData={levels} />
      </Sample>
      <Sample name="ReservationRules" bare>
        <ReservationRules limit={5} releaseHour="21:00" />
      </Sample>
      <Sample name="TrainingCard">
        <TrainingCard trainings={trainings} onPressHandler={() => undefined} />
      </Sample>
    </>
  );
}
