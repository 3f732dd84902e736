/*
 * Shifts the clock as a side effect of being imported.
 */
import { startClock } from './clock';

startClock();
