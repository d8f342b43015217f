/*
 * Compares the invitation state after each render with that of the render before, and sends an
 * event when an invitation has newly appeared or newly expired.
 */
import { useEffect, useRef } from 'react';
import { strings } from '@/locales';
import { type QuestsScreenParams } from '@/model/routeParams/marketplace';
import { type OrdersHandlerState } from '@/screens/orders-handler/shared/types';
import { useSession } from '@/services/session';
import { analyticsTrack } from '@/utils';

/** Sends analytics events when an invitation appears and when it expires. */
export function useInvitationEvents(params: QuestsScreenParams, state: OrdersHandlerState): void {
  const { userId } = useSession();
  const { popupQuest, invitationTimeout } = state;
  const previous = useRef({ popupQuest: false, invitationTimeout: false });

  // Has no dependency list on purpose of the comparison: the ref must be updated after each
  // render, also when nothing is sent.
  useEffect(() => {
    const last = previous.current;
    previous.current = { popupQuest: !!popupQuest, invitationTimeout };
    const hasAppeared = !!popupQuest && !last.popupQuest;
    const hasExpired = invitationTimeout && !last.invitationTimeout;
    if (!hasAppeared && !hasExpired) return;
    // If both changes arrive in one render, just the timeout is sent. The quest may be gone by
    // then, hence the optional fields.
    analyticsTrack(hasExpired ? 'invitation_timeout_alert' : 'invitation_showed', {
      params: {
        source: 'STORE_SCREEN',
        userId,
        userTypeId: params.userTypeId,
        location: state.location,
        locale: strings.language,
        quest: popupQuest?.id,
        orderId: popupQuest?.pickingAndDelivery?.externalOrderId,
        storeId: params.store.id,
        timestamp: Date.now(),
      },
    });
  });
}
