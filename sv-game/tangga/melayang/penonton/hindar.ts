/*
 * Collects the screen rectangles that figures must not cover: HUD elements, gift chips, the ship's
 * side and the faces of visiting characters. The list is rebuilt from the current settings and
 * game state on each call, while the rectangles come from a pool that is written over in place. A
 * HUD box is first added at its home position and then shifted within the list.
 */
import { KOTAK_HUD_TANGGA } from '../../../shared/tangga/overlay';
import { DAFTAR_SISI, type Sisi } from '../../../shared/tangga/sisi';
import { kelompokArus } from '../../hud/kanvas/kelompok';
import { LEBAR_PIL, TINGGI_PIL, xKolomChip, yBarisChip } from '../../hud/kanvas/pita';
import { BARIS_KOIN, yBarisKoin } from '../../hud/tata';
import { keLayarTangga, ruangAtas, titikKakiLayar } from '../../kamera/layar';
import { konteksTangga, keadaanTangga as S } from '../../keadaan';
import { CHIP_MAKS, LEBAR_CHIP, TINGGI_CHIP } from '../../tetapan';
import { kapalBerlayar } from '../aksi/lacak';
import { type KotakLayar, keadaanMelayang, type WajahTokoh } from '../keadaan';

type Kotak = [x: number, y: number, lebar: number, tinggi: number];
type IdElemen = keyof typeof KOTAK_HUD_TANGGA;

const DAFTAR = { lebar: 210, tinggiBaris: 23.5, barisMaks: 3 };
/** The ship's side below the host's feet, in units of the world. */
const LAMBUNG = { lebar: 400, tinggi: 105 };

const kolam: Kotak[] = [];
const hindarM: KotakLayar[] = [];
const titik = { x: 0, y: 0 };

/**
 * Takes the pooled box whose index equals the list's present length, so the list must be emptied
 * before a new round. The box is returned while already in the list, and changes made to it
 * afterwards still count.
 */
function tambah(x: number, y: number, lebar: number, tinggi: number): Kotak {
  kolam[hindarM.length] ??= [0, 0, 0, 0];
  const kotak = kolam[hindarM.length];
  kotak[0] = x;
  kotak[1] = y;
  kotak[2] = lebar;
  kotak[3] = tinggi;
  hindarM.push(kotak);
  return kotak;
}

/** Moves and scales a box as the streamer did with its element. */
function geserLetak(id: IdElemen, kotak: Kotak) {
  const letak = konteksTangga.ov.letak[id];
  if (!letak) return;
  const asal = KOTAK_HUD_TANGGA[id].kotak;
  const tengahX = asal[0] + asal[2] / 2;
  const tengahY = asal[1] + asal[3] / 2;
  // Scaling is about the centre of the whole element, not of this box, so parts of one element
  // keep together. With the centre at 360, a box at 100, scale 0.5 and offset 20, the new x is 360
  // - 130 + 20 = 250.
  kotak[0] = tengahX + (kotak[0] - tengahX) * letak.s + letak.x;
  kotak[1] = tengahY + (kotak[1] - tengahY) * letak.s + letak.y;
  kotak[2] *= letak.s;
  kotak[3] *= letak.s;
}

/** At home these lie above the line that no spectator crosses. */
function tambahYangDigeser(id: IdElemen) {
  const asal = KOTAK_HUD_TANGGA[id].kotak;
  if (konteksTangga.ov.letak[id]) geserLetak(id, tambah(asal[0], asal[1] + ruangAtas(), asal[2], asal[3]));
}

function tambahDaftarTeratas(sisi: Sisi) {
  // Without a running core there are no rows. Three rows, the most, make a box of 3 * 23.5 + 6 =
  // 76.5 high.
  const baris = Math.min(DAFTAR.barisMaks, konteksTangga.inti?.teratas(sisi).length ?? 0);
  if (baris === 0) return;
  // One list is flush with the left end of the coin row, the other with its right end.
  const x = sisi === 'naik' ? BARIS_KOIN.x : BARIS_KOIN.x + BARIS_KOIN.lebar - DAFTAR.lebar;
  geserLetak('meter', tambah(x, yBarisKoin() + BARIS_KOIN.tinggi + 4, DAFTAR.lebar, baris * DAFTAR.tinggiBaris + 6));
}

function tambahChip(sisi: Sisi) {
  const semua = kelompokArus(sisi);
  const x = xKolomChip(sisi);
  const xPil = sisi === 'naik' ? x + 85 : x - 85 - LEBAR_PIL;
  for (let i = 0; i < Math.min(CHIP_MAKS, semua.length); i++) {
    // The middle of the chip's height, from which both the chip's box and its pill are measured.
    const y = yBarisChip(i) + TINGGI_CHIP / 2;
    tambah(x - 82, y - 30, LEBAR_CHIP + 4, TINGGI_CHIP + 8);
    if (semua[i].antre > 0) tambah(xPil, y - TINGGI_PIL / 2, LEBAR_PIL, TINGGI_PIL);
  }
  // One more strip, 26 high, under the last chip when there are more groups than chips.
  if (semua.length > CHIP_MAKS) tambah(x - LEBAR_CHIP / 2, yBarisChip(CHIP_MAKS) + 1, LEBAR_CHIP, 26);
}

/** It is drawn after the spectators, and would hide the other team's best. */
function tambahLambung() {
  // Centred on the host's feet and growing with the zoom: at 1.5 it is 600 wide and 157.5 high.
  const { x, y } = titikKakiLayar();
  const lebar = LAMBUNG.lebar * S.zoom;
  tambah(x - lebar / 2, y, lebar, LAMBUNG.tinggi * S.zoom);
}

function tambahWajah({ x, y, jari }: WajahTokoh) {
  keLayarTangga(x, y, titik);
  // Half the side of the square that encloses the round face.
  const sisi = jari * S.zoom;
  tambah(titik.x - sisi, titik.y - sisi, 2 * sisi, 2 * sisi);
}

/** The parts of the screen that spectators and badges keep clear of. The next call refills the list. */
export function kotakHindar(): readonly KotakLayar[] {
  hindarM.length = 0;
  geserLetak('meter', tambah(BARIS_KOIN.x, yBarisKoin() - 4, BARIS_KOIN.lebar, BARIS_KOIN.tinggi + 8));
  tambahYangDigeser('win');
  tambahYangDigeser('posisi');
  for (const sisi of DAFTAR_SISI) {
    if (konteksTangga.ov.meter) tambahDaftarTeratas(sisi);
    if (konteksTangga.ov.pita) tambahChip(sisi);
  }
  if (kapalBerlayar()) tambahLambung();
  for (const wajah of keadaanMelayang.wajahM) tambahWajah(wajah);
  if (keadaanMelayang.pilKotak) hindarM.push(keadaanMelayang.pilKotak);
  return hindarM;
}
