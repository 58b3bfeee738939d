import { $realm } from '../../core/realm';
import { DEFAULT_COMPONENTS } from '../engine/defaultComponents';
import { PageManager } from '../engine/PageManager';
import { composedTransformers } from './composedTransformers';
import { ELEMENT_COMPONENTS } from './elementComponents';
import { DefaultLayout } from './layouts/DefaultLayout';
import { ScheduleLayout } from './layouts/ScheduleLayout';
import { SearchLayout } from './layouts/SearchLayout';

/**
 * Draws every composed page of the app. Its handlers are those of the screen in front: a screen sets
 * its own whenever it comes back into focus, or its buttons would do what another page's do.
 */
export const manager = new PageManager(
  DEFAULT_COMPONENTS,
  $realm.dataRaw.defaultRealmLanguage?.language,
);

manager.setTransformers(composedTransformers);

const zones = ['A'];
manager.registerLayout({ name: 'default', component: DefaultLayout, zones });
manager.registerLayout({ name: 'schedule', component: ScheduleLayout, zones });
manager.registerLayout({ name: 'search', component: SearchLayout, zones });

for (const [type, component] of Object.entries(ELEMENT_COMPONENTS)) {
  manager.setComponent(type, component);
}
