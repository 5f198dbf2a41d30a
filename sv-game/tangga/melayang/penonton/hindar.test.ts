/*
 * Checks which points of the screen fall inside the boxes to be avoided, by probing with a box one
 * pixel wide. Each case sets up the shared context itself and then asks for a fresh list, since
 * the boxes are worked out from that state.
 */
import { expect, test } from 'vitest';
import { cleanOverlayTangga } from '../../../shared/tangga/overlay';
import { buatIntiMelayang } from '../../inti/melayang';
import { konteksTangga, keadaanTangga as S } from '../../keadaan';
import { keadaanMelayang } from '../keadaan';
import { kotakHindar } from './hindar';
import { menabrakKotak } from './tempat';

/**
 * Offsets in pixels and a scale: the meter moves 400 down at half size, the WIN box moves without
 * scaling.
 */
const DIGESER = { meter: { x: 0, y: 400, s: 0.5 }, win: { x: 400, y: 300, s: 1 } };

test.for([
  ["the best senders' list", { meter: true }, [60, 420], true],
  ['that list while it is switched off', { meter: false }, [60, 420], false],
  ['the list of a team without gifts', { meter: true }, [580, 420], false],
  ['the place that the meter was moved from', { meter: true, letak: DIGESER }, [60, 420], false],
  ['the moved and shrunk list', { meter: true, letak: DIGESER }, [200, 825], true],
  ['what only the list at full size would reach', { meter: true, letak: DIGESER }, [60, 825], false],
  ['the moved WIN box', { letak: DIGESER }, [500, 600], true],
] as const)('spectators and %s', ([, overlay, [x, y], dihindari]) => {
  konteksTangga.inti = buatIntiMelayang({ S, jalur: konteksTangga.J });
  // One gift gives a single team a sender to list; the other team's list stays empty and must not
  // block anything.
  konteksTangga.inti.terimaGift({ km: 'balonPeri', n: 1, by: 'Sari' });
  konteksTangga.ov = cleanOverlayTangga({ ruangAtas: 0, pita: false, letak: {}, ...overlay });
  expect(menabrakKotak(kotakHindar(), x, y, x + 1, y + 1)).toBe(dihindari);
});

test('spectators keep off the face of one who has come for a big gift', () => {
  Object.assign(S, { cam: { x: 100, y: 200 }, zoom: 2, fokus: 0.5 });
  konteksTangga.ov = cleanOverlayTangga({ ruangAtas: 0, pita: false, letak: {} });
  const diWajah = () => menabrakKotak(kotakHindar(), 430, 590, 431, 591);
  expect(diWajah()).toBe(false);
  // At zoom 2 a radius of 30 becomes a square 120 pixels wide.
  keadaanMelayang.wajahM.push({ x: 110, y: 180, jari: 30 });
  expect(diWajah()).toBe(true);
});
