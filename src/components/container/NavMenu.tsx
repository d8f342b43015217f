import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { strings } from '@/locales';
import { AppModal } from '@/platform/dialogs/appModal';
import { WebPage } from '@/platform/media/webPage';
import { useSession } from '@/services/session';
import { Card, CardSection } from '../Card';
import { menuStyles } from '../header/headerStyles';
import { Text } from '../Text';

/** The about menu. Opens the product's web pages inside the app. */
export function NavMenu() {
  const { updateNavMenuVisibility } = useSession();
  const [page, setPage] = useState<{ title: string; url: string }>();
  const close = () => {
    setPage(undefined);
    updateNavMenuVisibility(false);
  };

  if (page) {
    return (
      <AppModal onBack={close}>
        <Card containerStyle={menuStyles.cardDark}>
          <View style={menuStyles.content}>
            <Text
              size="title"
              color="white"
              fontFamily="semibold"
              onPress={close}
              textStyle={menuStyles.close}
            >
              {strings.close}
            </Text>
            <WebPage url={page.url} title={page.title} style={menuStyles.webView} />
          </View>
        </Card>
      </AppModal>
    );
  }

  const options = [
    { title: strings.about, url: strings.websiteUrl },
    { title: strings.faq, url: strings.faqUrl },
  ];
  return (
    <AppModal onBack={close}>
      <Pressable style={menuStyles.container} onPress={close}>
        <Card containerStyle={menuStyles.card}>
          <View style={menuStyles.optionsContainer}>
            {options.map((option) => (
              <CardSection key={option.title}>
                <Text onPress={() => setPage(option)} textStyle={menuStyles.option}>
                  {option.title}
                </Text>
              </CardSection>
            ))}
          </View>
        </Card>
      </Pressable>
    </AppModal>
  );
}
