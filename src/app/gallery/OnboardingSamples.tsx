/*
 * Presents onboarding pieces: a selectable list of user types, the store confirmation with a
 * picture or a video, and two forms of the empty state. The user types keep their choice in local
 * state, while the full-screen samples pass a close function down to the screen they wrap. The
 * store data is built here.
 */
import { useState } from 'react';
import { UserTypeButton } from '@/app-components/list/UserTypeButton';
import { type BrandOnboarding, type StoreSuggestion } from '@/model/Onboarding';
import { ConfirmStore } from '@/screens/onboarding/revamp/store/ConfirmStore';
import { EmptyState } from '@/screens/onboarding/revamp/store/EmptyState';
import { BRAZIL_USER_TYPES_LIST } from '@/services/account/userTypes';
import { FullScreenSample } from './FullScreenSample';
import { Sample } from './Sample';

/**
 * Builds one store suggestion whose sole variable part is the media: 'video' becomes both the
 * media type and the end of the path, `onboarding-media/video`.
 */
const storeWith = (media: 'picture' | 'video'): StoreSuggestion => {
  const configuration: BrandOnboarding = {
    acquisition_bonus: 300,
    task_bonus: 5,
    print_credential: true,
    audiovisual: {
      title: 'Tu primer día',
      subtitle: 'Antes de ir a la tienda',
      extra: [{ description: 'Lleva zapatos cerrados.' }],
      // The stand-in backend serves these without a login.
      media: [{ id: 1, type: media, url: `onboarding-media/${media}` }],
    },
  };
  return {
    store: {
      id: 1,
      name: 'Centro',
      retailer: { name: 'Mercado Solana', logoUrl: '/logos/1' },
      brand: { id: 120, vertical: 'SHOPPER', configuration },
    },
  };
};

export function OnboardingSamples() {
  // Holds the label taken from the pressed button's payload. Labels are compared to find the
  // selected button and also used as keys, so two user types with the same label would both look
  // selected.
  const [chosenLabel, setChosenLabel] = useState('');
  // The last sample ignores the close function because its screen gets no retry handler here.
  return (
    <>
      <Sample name="UserTypeButton">
        {BRAZIL_USER_TYPES_LIST.map(({ userTypeLabel, userDescription }) => (
          <UserTypeButton
            key={userTypeLabel}
            userType={userTypeLabel}
            userDescription={userDescription}
            selected={userTypeLabel === chosenLabel}
            onPressHandler={({ payload }) => setChosenLabel(payload)}
          />
        ))}
      </Sample>
      {(['picture', 'video'] as const).map((media) => (
        <FullScreenSample key={media} name={`ConfirmStore with a ${media}`}>
          {(close) => <ConfirmStore storeSelected={storeWith(media)} onOpenCredential={close} />}
        </FullScreenSample>
      ))}
      <FullScreenSample name="EmptyState">
        {(close) => <EmptyState onRetryPress={close} />}
      </FullScreenSample>
      <FullScreenSample name="EmptyState without stores">
        {() => <EmptyState showNoSpaceAvailable />}
      </FullScreenSample>
    </>
  );
}
