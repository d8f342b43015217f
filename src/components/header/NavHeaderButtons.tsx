/*
 * Presets of IconButton for the header, each fixing an icon, a size, a label and a style. Most
 * pass the caller's onPress straight through; FilterButton takes the navigator and builds its own
 * handler.
 */
import { CommonActions } from '@react-navigation/native';
import { strings } from '@/locales';
import { type Navigator } from '@/services/navigation/navigation';
import { icons } from '@/theme/icons';
import { testids } from '@/theme/testids';
import { cameraStyles, downloadStyles, linkStyles, refreshStyles } from './headerStyles';
import { IconButton } from './IconButton';

type Props = { onPress?: () => void };

/**
 * Borrows the camera button's style, so a change to cameraStyles moves this button too.
 */
export const PhoneButton = ({ onPress }: Props) => (
  <IconButton
    icon={icons.phone}
    size={25}
    label={strings.voiceCallClient}
    onPress={onPress}
    style={cameraStyles.container}
  />
);

export const CameraButton = ({ onPress }: Props) => (
  <IconButton
    icon={icons.camera}
    size={25}
    label={strings.takePhoto}
    onPress={onPress}
    style={cameraStyles.container}
  />
);

export const LinkButton = ({ onPress }: Props) => (
  <IconButton
    icon={icons.openInNew}
    size={20}
    label={strings.open}
    onPress={onPress}
    testID={testids.common.linkButton}
    style={linkStyles.container}
  />
);

export const RefreshButton = ({ onPress }: Props) => (
  <IconButton
    icon={icons.refresh}
    size={25}
    label={strings.retry}
    onPress={onPress}
    testID={testids.common.refreshButton}
    style={refreshStyles.container}
  />
);

export const DownloadButton = ({ onPress }: Props) => (
  <IconButton
    icon={icons.download}
    size={30}
    label={strings.downloadCredentialButton}
    onPress={onPress}
    testID={testids.common.downloadButton}
    style={downloadStyles.container}
  />
);

/**
 * Dispatches a navigate action by route name, so 'FilterScreen' has to match the name the
 * navigator has registered. Without navigation the optional call makes a press do nothing. The
 * style is shared with LinkButton.
 */
export const FilterButton = ({ navigation }: { navigation?: Navigator }) => (
  <IconButton
    icon={icons.filter}
    size={23}
    label={strings.filterBy}
    onPress={() => navigation?.dispatch(CommonActions.navigate('FilterScreen'))}
    testID={testids.taskScreen.filterButton}
    style={linkStyles.container}
  />
);
