import type { Tim } from '../../../shared/tim';
import { timLawan } from '../../../shared/tim';
import { sisaTahan } from './keadaan';
import type { KeadaanDuaKubu, RuangDuaKubu, TahanDuaKubu } from './tipe';

/** Holds never add up, and the cheapest one frees its own side from the dearest. */
export function pasangTahan({ S, pancar }: RuangDuaKubu, { penahan, dtk, tingkat, nama }: TahanDuaKubu) {
  if (sisaTahan(S, penahan) > 0) {
    S.tahan[penahan] = S.jam;
    S.kena[penahan] = null;
    pancar({ e: 'lepas', tim: penahan, nama });
    pancar({ e: 'adu', tim: penahan, nama, awal: false });
  }
  const kena = timLawan(penahan);
  const sampai = Math.max(S.tahan[kena], S.jam + dtk);
  S.tahan[kena] = sampai;
  S.kena[kena] = { tingkat, dtk, nama, t0: S.jam, sampai };
  pancar({ e: 'tahan', penahan, kena, nama, tingkat, dtk, sisa: sampai - S.jam });
}

/** One hold waits for the start: the longest of the side that sent the last. */
export function tundaTahan({ tunda }: KeadaanDuaKubu, baru: TahanDuaKubu) {
  const lama = tunda.tahan;
  if (lama?.penahan !== baru.penahan) tunda.tahan = { ...baru, adu: lama !== null };
  else if (baru.dtk >= lama.dtk) Object.assign(lama, baru);
}

export function akhiriTahan({ S, pancar }: RuangDuaKubu, tim: Tim) {
  if (!S.kena[tim]) return;
  S.kena[tim] = null;
  pancar({ e: 'tahanHabis', tim });
}

/** Before the race clock jumps by so many seconds, back or ahead: a running hold keeps the time that it has left. */
export function geserTahan(S: KeadaanDuaKubu, tim: Tim, lompat: number) {
  S.tahan[tim] = sisaTahan(S, tim) > 0 ? S.tahan[tim] + lompat : 0;
  const kena = S.kena[tim];
  if (!kena) return;
  kena.t0 += lompat;
  kena.sampai = S.tahan[tim];
}
