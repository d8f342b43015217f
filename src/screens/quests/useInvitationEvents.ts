import { useEffect, useRef } from 'react';
import { strings } from '@/locales';
import { type QuestsScreenParams } from '@/model/routeParams/marketplace';
import { type OrdersHandlerState } from '@/screens/orders-handler/shared/types';
import { useSession } from '@/services/session';
import { analyticsTrack } from '@/utils';

/** Tells the analysts when an invitation appears, and when its time runs out unanswered. */
export function useInvitationEvents(params: QuestsScreenParams, now: OrdersHandlerState): void {
  const { userId } = useSession();
  const { popupQuest, invitationTimeout } = now;
  const before = useRef({ popupQuest: false, invitationTimeout: false });

  useEffect(() => {
    const last = before.current;
    before.current = { popupQuest: !!popupQuest, invitationTimeout };
    const hasAppeared = !!popupQuest && !last.popupQuest;
    const hasRunOut = invitationTimeout && !last.invitationTimeout;
    if (!hasAppeared && !hasRunOut) return;
    analyticsTrack(hasRunOut ? 'invitation_timeout_alert' : 'invitation_showed', {
      params: {
        source: 'STORE_SCREEN',
        userId,
        userTypeId: params.userTypeId,
        location: now.location,
        locale: strings.language,
        quest: popupQuest?.id,
        orderId: popupQuest?.pickingAndDelivery?.externalOrderId,
        storeId: params.store.id,
        timestamp: Date.now(),
      },
    });
  });
}
