import { SvgUri } from 'react-native-svg';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';

/** A vector icon from the service, in the colour of the menu. */
export const VectorPicture = ({ uri }: { uri: string }) => (
  <SvgUri
    uri={uri}
    width={Styles.SIDEBAR_ICON_SIZE}
    height={Styles.SIDEBAR_ICON_SIZE}
    fill={theme.WHITE_COLOR}
  />
);
