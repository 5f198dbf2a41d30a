/*
 * Connects the core's events to the functions that show them. Events whose payload already fits go
 * straight to one function; the others get a small handler here that splits a list, picks a sound
 * or runs two effects in order.
 */
import { bunyiTangga } from '../efek-layar';
import type { IntiTangga } from '../inti/tipe';
import { titikKakiLayar } from '../kamera/layar';
import { keadaanTangga as S } from '../keadaan';
import { tambahAngka } from '../partikel/angka';
import { kataMelayang } from '../partikel/sembur';
import { efekAduLepas, efekAduMulai } from './adu';
import { efekArusSelesai } from './arus';
import { sambutGift } from './gift';
import { efekKena } from './kena';
import { lemparProyektil } from './proyektil';
import * as ronde from './ronde';

/** Gives the core's events their effects. It is wired before the cutscene and the sound. */
export function pasangEfek(inti: IntiTangga) {
  inti.on('gift', sambutGift);
  inti.on('lepas', lemparProyektil);
  inti.on('kena', (dorong) => {
    efekKena(dorong);
    tambahAngka(dorong.jumlah, dorong.sisi, dorong.nama, dorong.akey);
  });
  inti.on('tahanPuncak', () => {
    const { x, y } = titikKakiLayar();
    kataMelayang(x, y + 44, 'TAHAN PUNCAK!', '#FFC93C', 38, -0.04);
  });
  // `forEach` also passes the index and the list, so a second parameter on `efekArusSelesai` would
  // receive the index.
  inti.on('arusSelesai', (selesai) => selesai.forEach(efekArusSelesai));
  inti.on('aduMulai', efekAduMulai);
  inti.on('aduLepas', efekAduLepas);
  inti.on('jebol', ronde.efekJebol);
  inti.on('lompat', ronde.efekLompat);
  inti.on('mendarat', ronde.efekMendarat);
  inti.on('hitungMulai', ronde.efekHitungMulai);
  // If `lambatAkhir` were 3, a count from 5 would play `tik` at 5 and 4, then `detak` from 3 on.
  // The limit is read at each count, so a changed setting applies at once.
  inti.on('hitung', (angka) => bunyiTangga(angka <= S.A.lambatAkhir ? 'detak' : 'tik'));
  inti.on('batal', ronde.efekBatal);
  inti.on('menang', ronde.efekMenang);
  inti.on('kalah', ronde.efekKalah);
  inti.on('rondeBaru', ronde.efekRondeBaru);
  inti.on('ke', () => {
    ronde.pindahLangsung();
    bunyiTangga('whoosh', 0.6);
  });
  inti.on('reset', ronde.efekReset);
}
