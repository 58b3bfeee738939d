import isEqual from 'fast-deep-equal';
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { UpcomingActions } from '../../data/content/upcoming/actions';
import { UpcomingSelectors } from '../../data/content/upcoming/selectors';

const getEvents = UpcomingSelectors.makeGetEventsState();

/** How long a guest waits for the schedule before the screen opens without it. */
const PATIENCE_IN_MS = 10_000;

/** The upcoming events, asked for once each time that the screen opens without any. */
export function useGuestSchedule(isOn: boolean) {
  const dispatch = useDispatch();
  const events = useSelector(getEvents, isEqual);
  const [isAsked, setIsAsked] = useState(false);
  const [isPatient, setIsPatient] = useState(true);
  const hasEvents = events.contentList.length > 0;

  useEffect(() => {
    if (!isOn || hasEvents || isAsked) return;
    setIsAsked(true);
    dispatch(UpcomingActions.fetchRequest({ displayGeoblockedLive: true }));
  }, [dispatch, isOn, hasEvents, isAsked]);
  useEffect(() => {
    const timer = setTimeout(() => setIsPatient(false), PATIENCE_IN_MS);
    return () => clearTimeout(timer);
  }, []);

  const isAnswered = isAsked && !events.isFetching;
  return {
    events,
    isShown: isOn && hasEvents,
    isReady: !isOn || hasEvents || isAnswered || !isPatient,
  };
}
