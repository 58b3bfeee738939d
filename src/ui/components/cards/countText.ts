import {
  getFormattedLabel,
  getTranslatedNumberAgreementLabel,
} from '../../../data/content/countLabels';

/** "3 Seasons", in the grammar of the app's language. */
export const getCountText = (
  count: number,
  type: Parameters<typeof getTranslatedNumberAgreementLabel>[1],
  token: 'vodCount' | 'seasonCount',
) => getFormattedLabel(getTranslatedNumberAgreementLabel(count, type), { [token]: String(count) });
