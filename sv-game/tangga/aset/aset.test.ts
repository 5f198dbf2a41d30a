/*
 * Checks which ids and points are recorded as missing, before and after the melayang tables are
 * merged in. The merge isn't undone here, so whatever expects the smaller tables has to run before
 * it.
 */
import { expect, it } from 'vitest';
import { AUDIO_ASET } from '../../shared/tangga/audio';
import { gabungAsetMelayang } from '../melayang/aset';
import { titikSpriteTangga } from '../seni/sprite';
import { BERKAS_ASET } from './atlas';
import { pantauAsetHilang } from './hilang';
import { ambilSprite } from './pemuat';

const KENTONGAN = 'dunia.puncak.kentongan';
const MILIK_MELAYANG = ['podium.1', 'dunia.puncak.pijakan-mulai'];

it('places points before any picture has come, and records only what never will', () => {
  const hilang = pantauAsetHilang();
  expect(titikSpriteTangga(KENTONGAN, 'gantung', 5, 100)[1]).toBeLessThan(60);
  // The frame is known but not loaded yet, so this gives null and leaves no record.
  expect(ambilSprite(KENTONGAN)).toBeNull();
  expect(titikSpriteTangga(KENTONGAN, 'ekor', 5, 100)).toEqual([5, 100]);
  // A property name that plain objects inherit must still count as an unknown id.
  expect(titikSpriteTangga('constructor', 'ekor', 5, 100)).toEqual([5, 100]);
  expect([...hilang]).toEqual([`${KENTONGAN}#ekor`, 'constructor']);
});

it('knows the melayang files only after that version has added them', () => {
  const periksa = () => {
    // Each call starts a fresh, empty record.
    const hilang = pantauAsetHilang();
    for (const id of MILIK_MELAYANG) ambilSprite(id);
    const berkas = Object.keys(BERKAS_ASET).some((jalur) => jalur.startsWith('melayang/'));
    return { hilang: [...hilang], berkas, bunyi: 'tgPodium' in AUDIO_ASET };
  };
  expect(periksa()).toEqual({ hilang: MILIK_MELAYANG, berkas: false, bunyi: false });
  gabungAsetMelayang();
  expect(periksa()).toEqual({ hilang: [], berkas: true, bunyi: true });
});
