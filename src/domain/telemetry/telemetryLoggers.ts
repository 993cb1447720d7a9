import { logger } from '@/common/logger/logger';

/** What the telemetry provider does, step by step. */
export const telemetryLogger = logger.extend('Telemetry');
/** The events alone. */
export const telemetryEventLogger = logger.extend('TelemetryEvent');

logger.disable('Telemetry');
logger.disable('TelemetryEvent');
