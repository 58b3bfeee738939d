import { useIsFocused } from '@react-navigation/native';
import { memo, useEffect, useRef } from 'react';
import { ContentActions } from '../../data/content/actions';
import { contentInitialState } from '../../data/content/initialState';
import { DEFAULT_SECTION_LOAD_PROPS } from '../../data/content/sectionRequests';
import { ScreenContainer } from '../../focus/ScreenContainer';
import { getActiveSceneName, getDefaultRoute } from '../../navigation/navigationService';
import { STACK_NAMES } from '../../navigation/routeConstants';
import { getState, getStore } from '../../store';
import { useStore } from '../../store/useStore';
import { Section } from './Section';
import { isSectionDue } from './sectionView';

type Props = {
  hasSidebar: boolean;
  /** The name of its route. */
  screenName: string;
  sectionId: string;
};

/** An answer that has only just come, a failed one too, is looked at first. */
function askSection(section: string, wasJustAsked: boolean): void {
  const stored = getState().content.sections[section];
  const initial = contentInitialState.sections[section];
  const sectionProps = { ...DEFAULT_SECTION_LOAD_PROPS };
  if (stored?.renewal) {
    getStore()?.dispatch(ContentActions.renewSectionRequest({ section, sectionProps }));
    return;
  }
  if (wasJustAsked && stored && stored !== initial) return;
  const isDue = isSectionDue(stored, {
    initial,
    isDefault: section.toLowerCase() === getDefaultRoute(true).toLowerCase(),
  });
  if (!isDue) return;
  getStore()?.dispatch(ContentActions.fetchContentRequest({ section, sectionProps }));
}

const isBehindSplash = () => getActiveSceneName() === STACK_NAMES.Splash;

/** A screen that shows one section of the service, loaded when the viewer comes to it. */
export const SectionContainer = memo(function SectionContainer(props: Props) {
  const { sectionId } = props;
  const isFocused = useIsFocused();
  const isOutdated = useStore(({ content }) => content.sections[sectionId]?.renewal === 'due');
  const wasAskedAhead = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: what gets out of date in sight is asked for again at once
  useEffect(() => {
    // The first screen has its content by the time that the splash makes way for it.
    const isAhead = !isFocused && isBehindSplash();
    if (isAhead || isFocused) askSection(sectionId, wasAskedAhead.current);
    wasAskedAhead.current = isAhead;
  }, [isFocused, sectionId, isOutdated]);
  return (
    <ScreenContainer {...props}>
      <Section key={sectionId} sectionId={sectionId} />
    </ScreenContainer>
  );
});
