// The half of the app that works for a signed-in streamer: account, documents, sockets, reading aloud.

import { bacakanEventHp, hentikanBacaanHp } from '../../host/ponsel/bacaan';
import { pasangKaitMasuk } from '../../inti/akun/masuk';
import { kaitLivePonsel } from '../../inti/live/kait-live-ponsel';
import { mulaiInti } from '../../inti/mulai';

export { periksaMasuk, verifikasiKodeMasuk } from '../../inti/akun/masuk';

export function mulai(): void {
  kaitLivePonsel.ev = bacakanEventHp;
  kaitLivePonsel.selesai = hentikanBacaanHp;
  pasangKaitMasuk();
  mulaiInti();
}
