import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';

export const FOLDER_EMOJI = join(
  dirname(createRequire(import.meta.url).resolve('@lobehub/fluent-emoji-3d/package.json')),
  'assets',
);
export const UKURAN_BEKU = 640;

/** A picture that a drawing takes in by name: an emoji, or a drawing that is finished beforehand. */
export const POLA_SISIPAN = /href="(emoji|beku):([\w-]+)" width="([\d.]+)"/g;
