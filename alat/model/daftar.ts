/*
 * Joins the models' builders into one table from path to function. A first table is keyed by
 * catalogue id, and the catalogue turns each id into a path while this module loads, so an id that
 * the catalogue lacks throws at import. Two further models give their paths outright. Nothing is
 * built here: the table holds functions, and a caller gets a model by calling one.
 */
import type { Object3D } from 'three';
import { PUSTAKA_ASET } from '../../sv-game/sungai/aset/katalog';
import { heli, trukPompa } from './kendaraan/darat-udara';
import { kapalIkan, kapalKargo } from './kendaraan/kapal';
import { batu, jamur, pinusNorway, pinusScots, pinusSpruce, ranting } from './lembah/hutan';
import { animasi } from './orang/gerak';
import { orang } from './orang/sosok';
import { hiasanGapura } from './pawai/gapura-pacu';
import { gapura, umbul } from './pawai/hiasan';
import { perahuJalur } from './pawai/jalur';
import { gajah } from './satwa/gajah';
import { bebek, berang, buaya } from './satwa/kecil';
import { naga } from './satwa/naga';
import { rumah } from './tepian/rumah';
import { kelapa, pakis, pisang, pohon, semakA, semakB, tropis } from './tepian/tanaman';

/**
 * The keys must match the catalogue's ids letter by letter, as they are looked up there. The six
 * figures share one builder and differ just in its options; the arrows keep them functions without
 * arguments, like the rest.
 */
const DI_PUSTAKA: Record<string, () => Object3D> = {
  kelapa,
  pisang,
  'tanaman-tropis': tropis,
  'rumah-panggung': rumah,
  'pohon-pulau': pohon,
  'semak-a': semakA,
  'semak-b': semakB,
  pakis,
  gajah,
  'naga-cina': naga,
  'buaya-karet': buaya,
  'pinus-norway': pinusNorway,
  'pinus-spruce': pinusSpruce,
  'pinus-scots': pinusScots,
  'jamur-rumah': jamur,
  berang,
  'batu-lumut': batu,
  'karakter-pria': () => orang({ tutup: 'ikat', samping: true }),
  'karakter-wanita': () => orang({ tutup: 'ikat', samping: true, wanita: true }),
  'karakter-penari': () => orang({ tutup: 'tanjak', samping: true, perhiasan: true }),
  'karakter-pendayung': () => orang({ tutup: 'ikat', rinci: 'sedang' }),
  'karakter-penonton-pria': () => orang({ tutup: 'peci', rinci: 'jauh' }),
  'karakter-penonton-wanita': () => orang({ wanita: true, rinci: 'jauh' }),
  'animasi-dasar': animasi,
  'perahu-jalur': perahuJalur,
  'gapura-melayu': gapura,
  'umbul-umbul': umbul,
  heli,
  'truk-pompa': trukPompa,
  'kapal-ikan': kapalIkan,
  'kapal-kargo': kapalKargo,
  bebek,
};

/** Each model's builder by its path below the game page's folder. */
export const MODEL: Readonly<Record<string, () => Object3D>> = {
  ...Object.fromEntries(Object.entries(DI_PUSTAKA).map(([id, bangun]) => [PUSTAKA_ASET[id].berkas, bangun])),
  'pacu/model/gapura.glb': hiasanGapura,
  'bendungan/model/ranting/dry_branches_medium_01.gltf': ranting,
};
