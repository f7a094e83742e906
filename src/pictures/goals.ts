/*
 * Each goal picture is built with `icon`, so the whole folder is plain data that is ready once
 * this module has loaded.
 */
import { __iconData as brain } from 'lucide-react-native/icons/brain';
import { __iconData as dna } from 'lucide-react-native/icons/dna';
import { __iconData as dumbbell } from 'lucide-react-native/icons/dumbbell';
import { __iconData as person } from 'lucide-react-native/icons/person';
import { __iconData as target } from 'lucide-react-native/icons/target';
import { __iconData as trophy } from 'lucide-react-native/icons/trophy';
import { icon } from './drawing';

/**
 * With a `ground`, a size of 96 gives a disc of radius 48; without one, a tint recolours the whole
 * picture.
 */
export const goals = {
  'icon.png': icon(target, { size: 48 }),
  'bodyfat.png': icon(person, { size: 96, ground: ['#ffb35c', '#d9642f'] }),
  'weight2.png': icon(dumbbell, { size: 96, ground: ['#f58aa6', '#c23e68'] }),
  'brain2.png': icon(brain, { size: 96, ground: ['#b48cf2', '#6a40c0'] }),
  'trophy3.png': icon(trophy, { size: 96, ground: ['#ffd75c', '#d98a1f'] }),
  'dna.png': icon(dna, { size: 96, ground: ['#5fd8d0', '#1f8795'] }),
};
