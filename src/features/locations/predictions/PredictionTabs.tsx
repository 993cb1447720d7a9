/*
 * Splits the predictions into a panel of places and a panel of restaurants, with a bar to switch
 * where both exist. It reads the lists only for their lengths; each panel's content gets its own
 * list through usePredictions, which is why the props are handed on whole.
 */
import { usePredictions } from '@/domain/locations/usePredictions';
import { Tabs } from '@/plinth/tabs';

import { PredictedPlaces } from './PredictedPlaces';
import { PredictedRestaurants } from './PredictedRestaurants';
import type { PredictionsProps } from './PredictionsProps';
import { predictionTabs, useLocationSearchPredictionsTabs } from './useLocationSearchPredictionsTabs';

/** The suggested places and restaurants, one of the two at a time. */
export function PredictionTabs(props: PredictionsProps) {
  const { formattedPredictions, predictionLocations } = usePredictions(props);
  const predictionsCount = formattedPredictions.length;
  const locationsCount = predictionLocations.length;
  // The active tab comes from the hook and not straight from the last press, because the list
  // behind the pressed tab may have emptied since.
  const { tabs, activeTabId, setActiveTabId, shouldRenderTabBar } = useLocationSearchPredictionsTabs({
    predictionsCount,
    locationsCount,
  });
  const { places, restaurants } = predictionTabs;

  // With 0 places and 2 restaurants the bar and the places panel are left out, and the restaurants
  // panel is active without a press.
  return (
    <>
      {shouldRenderTabBar && <Tabs.ButtonBar isFluid tabs={tabs} activeTabId={activeTabId} onChange={setActiveTabId} />}
      {predictionsCount > 0 && (
        <Tabs.Panel tabId={places.id} panelId={places.panelId} isActive={activeTabId === places.id}>
          <PredictedPlaces {...props} />
        </Tabs.Panel>
      )}
      {locationsCount > 0 && (
        <Tabs.Panel tabId={restaurants.id} panelId={restaurants.panelId} isActive={activeTabId === restaurants.id}>
          <PredictedRestaurants {...props} />
        </Tabs.Panel>
      )}
    </>
  );
}
