/*
 * Turns a fixed table into tour steps, numbered from 1 in table order. Four targets are views
 * handed in by the caller, and the other three are given by name.
 */
import { type ViewRef } from '@/app-components/tour/tour';
import { TourStep } from '@/app-components/tour/TourStep';
import { strings } from '@/locales';

type Props = {
  /** The tour is over, or not wanted. */
  haveCalled: boolean;
  views: Record<'chipRow' | 'customerChips' | 'firstDot' | 'actionArea', ViewRef>;
};

/** The seven steps of the batch screen's tour. */
export function BatchTourGuide({ haveCalled, views }: Props) {
  if (haveCalled) return null;
  // The name doubles as the key of the title and, with "_copy" added, of the text, so a new row
  // needs both strings.
  const steps = [
    ['see_all_orders', views.chipRow, 'rectangle'],
    ['filter_by_customer', views.customerChips, 'rectangle'],
    ['communicate_quicky', 'call', 'circle'],
    ['do_you_need_help', 'support', 'circle'],
    ['order_details', 'menu', 'circle'],
    ['identify_the_customer_with_colors', views.firstDot, 'circle'],
    ['proceed_to_review', views.actionArea, 'rectangle'],
  ] as const;
  return steps.map(([name, target, shape], position) => (
    <TourStep
      key={name}
      name={name}
      order={position + 1}
      title={strings[name]}
      text={strings[`${name}_copy`]}
      target={target}
      shape={shape}
    />
  ));
}
