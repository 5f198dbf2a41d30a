// The half of the app that works for a signed-in streamer: account, documents, sockets, reading aloud.

import { mulaiInti } from '../../mulai';
import { pasangKaitMasuk } from '../../sambungan/akun/masuk';
import { kaitLivePonsel } from '../../sambungan/live/kait-live-ponsel';
import { bacakanEventHp, hentikanBacaanHp } from '../host/ponsel/bacaan';

export { periksaMasuk, verifikasiKodeMasuk } from '../../sambungan/akun/masuk';

export function mulai(): void {
  kaitLivePonsel.ev = bacakanEventHp;
  kaitLivePonsel.selesai = hentikanBacaanHp;
  pasangKaitMasuk();
  mulaiInti();
}
