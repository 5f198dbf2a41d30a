/*
 * Turns a race into two plain forms: the result record for the service and the text block of the
 * developer panel. Both only read what they are given.
 */
import { perTim } from '../../../shared/tim';
import type { HasilLomba, PerTim } from '../inti';
import { type PentasLomba, presetKualitasLomba } from '../pentas';

/** A round as the service keeps it. */
export interface PesanHasilLomba
  extends Omit<HasilLomba, 'gapPersis' | 'meter' | 'pialaTop' | 'malam' | 'lanjut' | 'top'> {
  /**
   * Top entries are cut down to these three fields.
   */
  top: PerTim<{ nama: string; koin: number; meter: number }[]>;
}

/**
 * Fields are listed one by one, so a new required field of HasilLomba fails the type check until
 * it is added here or omitted above.
 */
export const pesanHasilLomba = (h: HasilLomba): PesanHasilLomba => ({
  hasil: h.hasil,
  ronde: h.ronde,
  win: h.win,
  streak: h.streak,
  gap: h.gap,
  durasi: h.durasi,
  penentu: h.penentu,
  rantaiMaks: h.rantaiMaks,
  salip: h.salip,
  mvp: h.mvp,
  top: perTim((tim) => h.top[tim].map(({ nama, koin, meter }) => ({ nama, koin, meter }))),
  piala: h.piala,
  seriPiala: h.seriPiala,
  pialaBaru: h.pialaBaru,
  juara: h.juara,
  menang: h.menang,
  kalah: h.kalah,
});

/**
 * The longest labels have 8 characters, which leaves three spaces. `padEnd` never shortens, so a
 * label of 11 would touch its value.
 */
const LEBAR_LABEL = 11;

/** The race's lines in the developer panel. */
export function statPanelLomba(pentas: PentasLomba, teksRantai: string): string {
  const { keadaan } = pentas;
  const { host, adu, akun } = keadaan;
  const { inti } = pentas.konteks;
  const s = inti.status();
  // Rounds to whole metres: 12.6 and 3.2 become `▶13 ◀3 m`.
  const duaArah = (maju: number, mundur: number) => `▶${Math.round(maju)} ◀${Math.round(mundur)} m`;
  const diJalan = inti.tertunda();
  // The order of the keys is the order of the lines.
  const baris = {
    Lomba: `${s.ronde} ${s.fase}  sisa ${s.sisa} dtk  rata ${s.rata} m`,
    Selisih: `${s.gap} m   WIN ${s.win}  streak ${s.streak}`,
    Arus: `${keadaan.arus.length}  ▶${s.maju}/dtk ◀${s.mundur}/dtk${adu.on ? `  ADU Lv${adu.lv}` : ''}`,
    Host: `${host.keadaan} ${host.laju.toFixed(2)} m/dtk  ${teksRantai}`,
    Gift: `${akun.gift}  terima ${duaArah(akun.terimaMaju, akun.terimaMundur)}`,
    'Di jalan': `${duaArah(diJalan.maju, diJalan.mundur)}  tunda ${keadaan.tunda.length}`,
    Partikel: `${keadaan.jumlahPartikel}/${presetKualitasLomba(pentas).partikel}  splash ${keadaan.splash.length}`,
  };
  return Object.entries(baris)
    .map(([label, isi]) => label.padEnd(LEBAR_LABEL) + isi)
    .join('\n');
}
