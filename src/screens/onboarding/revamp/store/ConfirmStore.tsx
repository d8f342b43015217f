import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Image } from '@/components/Image';
import { Loading } from '@/components/Loading';
import { Text } from '@/components/Text';
import { VideoPlayer } from '@/components/video/VideoPlayer';
import { strings } from '@/locales';
import { type BrandOnboarding, type StoreSuggestion } from '@/model/Onboarding';
import { showAlert } from '@/platform/dialogs/alert';
import { errorTrack } from '@/services/errors';
import { onboardingScreenStyles } from '../frame/onboardingStyles';
import { BulletList } from './BulletList';
import { getMediaAddress } from './storeApi';
import { remindersOf } from './storeRules';

type Props = { storeSelected: StoreSuggestion; onOpenCredential: () => void };

/** The store's details: its brand's video if there is one, else reminders and a picture. */
export function ConfirmStore({ storeSelected: { store }, onOpenCredential }: Props) {
  const [configuration] = useState(store.brand.configuration);
  const { video, picture, isLoading } = useMediaAddresses(configuration);
  const title = configuration.audiovisual?.title ?? '';
  const subtitle = configuration.audiovisual?.subtitle ?? '';

  if (video) return <VideoPlayer video={video} title={title} subtitle={subtitle} />;
  return (
    <ScrollView contentContainerStyle={onboardingScreenStyles.page}>
      <View style={styles.heading}>
        <Image source={store.retailer.logoUrl} resizeMode="cover" style={styles.logo} />
        <Text size="large" fontFamily="bold" textStyle={styles.title}>
          {title}
        </Text>
      </View>
      <Text size="regular" fontFamily="bold">
        {subtitle}
      </Text>
      <BulletList items={remindersOf(configuration)} onOpenCredential={onOpenCredential} />
      {picture ? <Image source={picture} resizeMode="contain" style={styles.picture} /> : null}
      {isLoading ? <Loading /> : null}
    </ScrollView>
  );
}

function useMediaAddresses({ audiovisual }: BrandOnboarding) {
  const media = audiovisual?.media;
  const [addresses, setAddresses] = useState<{ video?: string; picture?: string }>({});
  const [isLoading, setLoading] = useState(!!media?.length);

  useEffect(() => {
    for (const { type, url } of media ?? []) {
      void getMediaAddress(url).then(({ data, error, traceId }) => {
        setLoading(false);
        if (error) {
          showAlert(strings.networkError);
          errorTrack(new Error('get-store-video'), { error, traceId });
          return;
        }
        const kind = type.includes('video') ? 'video' : 'picture';
        setAddresses((current) => ({ ...current, [kind]: data.url }));
      });
    }
  }, [media]);

  return { ...addresses, isLoading };
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  logo: { width: 40, height: 40, borderRadius: 20 },
  title: { flex: 1 },
  picture: { width: '100%', aspectRatio: 16 / 9 },
});
