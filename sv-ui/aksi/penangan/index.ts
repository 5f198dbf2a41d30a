/*
 * Joins the handler tables for phone, PC, OBS and sound into the one table that steps are looked
 * up in, and adds the game, wait and control steps. Should two tables hold the same key, the one
 * spread later wins.
 */
import { panggilApi } from '../../inti/api';
import { ambilKeadaan } from '../../inti/toko';
import { matikanSerius, nyalakanSerius, sapuBersih, skipAksi } from '../antrean/serius';
import { tulisLogAksi } from '../log';
import { tungguMs } from '../suara/jeda';
import { angkaLangkah, type TabelPenangan } from './alat';
import { PENANGAN_HP } from './hp';
import { PENANGAN_OBS } from './obs';
import { PENANGAN_PC } from './pc';
import { PENANGAN_SUARA } from './suara';

/** What each plain step kind does. Containers and `alur.picu` are the runner's. */
export const penanganLangkah: TabelPenangan = {
  ...PENANGAN_HP,
  ...PENANGAN_PC,
  ...PENANGAN_OBS,
  ...PENANGAN_SUARA,

  async 'game.efek'({ tier }, { nama }, _, { e }) {
    const { session } = ambilKeadaan();
    // Refused before any request when no live runs or the live's game is "luar".
    if (!session || session.gameCode === 'luar') throw new Error('Efek game hanya saat live game Sorvani');
    // A run without an event user is credited to the name from the template values.
    const body = { tier: Number(tier) || 1, user: e?.user ?? { name: nama } };
    await panggilApi(`/v1/sessions/${encodeURIComponent(session.id)}/game-effect`, { method: 'POST', body });
  },

  'umum.tunggu': ({ sec }, _, signal, { jeda }) => tungguMs(angkaLangkah(sec, 0.1, 3600, 1) * 1000, signal, jeda),

  'kontrol.serius'({ on }, _nilai, _signal, { by, action, item: { id, host } }) {
    // Only an explicit false turns serious mode off; a step without `on` turns it on. `except`
    // carries the run's own id, so the action isn't held back by its own step.
    const { ok, alasan } = on === false ? matikanSerius({ by, host }) : nyalakanSerius({ by, host, except: id });
    if (!ok) tulisLogAksi(`${action || 'Aksi'}: ${alasan}`, false);
  },
  'kontrol.skip': (_langkah, _nilai, _signal, { action, item: { id, host } }) =>
    skipAksi(undefined, `aksi ${action}`.trim(), { except: id, host }),
  'kontrol.sapu': (_langkah, _nilai, _signal, { action, item: { id, host } }) =>
    sapuBersih(undefined, `aksi ${action}`.trim(), { except: id, host }),
};
