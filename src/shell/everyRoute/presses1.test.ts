/*
 * Runs the `pressEverything` tests with 1 as their argument.
 */
import { pressEverything } from '@/testing/pressEverything';

pressEverything(1);
