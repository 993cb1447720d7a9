/*
 * Works out from two counts and the last press which predictions tab is active, how the tabs are
 * labelled and whether a bar is needed. The ids here also link each tab to its panel, so the view
 * that draws the panels must use the same ones.
 */
import { useState } from 'react';
import { useIntl } from 'react-intl';

export const predictionTabs = {
  places: { id: 'location-prediction-tab.predictions', panelId: 'location-prediction-panel.predictions' },
  restaurants: { id: 'location-prediction-tab.locations', panelId: 'location-prediction-panel.locations' },
} as const;

const messages = {
  places: { id: 'QVjHPy', defaultMessage: 'Locations ({count})' },
  restaurants: { id: 'UYK8Ct', defaultMessage: 'OT Restaurants ({count})' },
} as const;

interface Counts {
  predictionsCount: number;
  locationsCount: number;
}

/** Places come first. Where only one kind was found, there is nothing to choose and no bar. */
export function useLocationSearchPredictionsTabs({ predictionsCount, locationsCount }: Counts) {
  const { formatMessage } = useIntl();
  const { places, restaurants } = predictionTabs;
  // The press is kept apart from the outcome: if restaurants was chosen and their count drops to
  // 0, places is shown, and restaurants returns with the next result that has both.
  const [chosenTabId, setActiveTabId] = useState<string>(places.id);
  const shouldRenderTabBar = predictionsCount > 0 && locationsCount > 0;
  // Counts of 0 and 2 give restaurants; 3 and 0 give places, as do 0 and 0.
  const onlyTabId = locationsCount > 0 ? restaurants.id : places.id;
  return {
    tabs: [
      { ...places, label: formatMessage(messages.places, { count: predictionsCount }) },
      { ...restaurants, label: formatMessage(messages.restaurants, { count: locationsCount }) },
    ],
    activeTabId: shouldRenderTabBar ? chosenTabId : onlyTabId,
    setActiveTabId,
    shouldRenderTabBar,
  };
}
