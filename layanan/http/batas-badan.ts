import type { Context } from 'hono';
import { bodyLimit } from 'hono/body-limit';
import { GalatLayanan } from '../galat';

const MB = 1024 * 1024;
/** Of everything but sounds. To read and clean a longer document would hold up every live. */
export const BADAN_MAKS = MB;
export const UNGGAHAN_MAKS = 16 * MB;

/**
 * Refuses a larger body. One of untold length is held in memory until it ends, so whoever may not send one at all has to be
 * turned away before.
 */
export const batasBadan = (maxSize: number, kode = 'terlalu_besar', lain?: Record<string, unknown>) =>
  bodyLimit({
    maxSize,
    async onError({ req }: Context) {
      // Hears the upload out first: who is cut off while still sending never reads the answer.
      const { body } = req.raw;
      if (!body?.locked) await body?.pipeTo(new WritableStream());
      throw new GalatLayanan(kode, lain);
    },
  });
