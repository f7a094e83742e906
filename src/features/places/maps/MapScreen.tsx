import type { ScreenProps } from '@/shared/navigation';
import { coordinatesOfPlaces, MapFrame } from './MapFrame';

/** Shows the places and travels that it is handed. */
export default function MapScreen({ places, travels }: ScreenProps<'Map'>) {
  const [centerOn] = places.length === 1 ? coordinatesOfPlaces(places) : [];
  return <MapFrame places={places} travels={travels} startZoom={11} centerOn={centerOn} centerOnTravel={false} />;
}
