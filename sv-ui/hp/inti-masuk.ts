// The half of the app that works for a signed-in streamer: account, documents, sockets, reading aloud.

import { bacakanEventHp, hentikanBacaanHp } from '../host/ponsel/bacaan';
import { kaitLivePonsel } from '../inti/kait-live-ponsel';
import { pasangKaitMasuk } from '../inti/masuk';
import { mulaiInti } from '../inti/mulai';

export { periksaMasuk, verifikasiKodeMasuk } from '../inti/masuk';

export function mulai(): void {
  kaitLivePonsel.ev = bacakanEventHp;
  kaitLivePonsel.selesai = hentikanBacaanHp;
  pasangKaitMasuk();
  mulaiInti();
}
