/*
 * Runs the `pressEverything` tests with 3 as their argument.
 */
import { pressEverything } from '@/testing/pressEverything';

pressEverything(3);
