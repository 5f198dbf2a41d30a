import type { IdMelayang } from '../../../shared/tangga/melayang';
import type { Ctx } from '../../seni/kanvas';
import { keadaanMelayang } from '../keadaan';
import { gambarElang, gambarLayangan } from './gantung';
import { gerakHostAksi } from './gerak-host';
import { gambarBecak, gambarKereta, gambarPinisi } from './kendaraan';
import { daftarAksiTampil, lacakAksi } from './lacak';
import { gambarPelangi, gambarPerosotan } from './lintasan';
import { lapisDepan, type PelukisAksi, titikAksiHost } from './panggung';
import { gambarButo, gambarGurita, gambarPuyuh } from './raksasa';
import { gambarEmber, gambarKerbau } from './usil';

// The animations of the twelve actions that only the melayang version has.

export { kendaraanNaik } from './lacak';
export { daftarkanPahlawanBaru, efekKenaAksiBaru, gambarProyektilBaru } from './sambut';

const GAMBAR_AKSI_BARU: Partial<Record<IdMelayang, PelukisAksi>> = {
  layanganTarik: gambarLayangan,
  elangBondol: gambarElang,
  becakTerbang: gambarBecak,
  jembatanPelangi: gambarPelangi,
  keretaAwan: gambarKereta,
  pinisiLangit: gambarPinisi,
  emberTumpah: gambarEmber,
  kerbauDuduk: gambarKerbau,
  anginPuyuh: gambarPuyuh,
  perosotanLicin: gambarPerosotan,
  guritaAwan: gambarGurita,
  butoIjo: gambarButo,
};

/** One tick. It must follow the host's own, whose place and pose it adds to. */
export function perbaruiAksiBaru(dt: number) {
  lacakAksi(dt);
  gerakHostAksi();
}

/** Under the camera, after the world. It also sets what the actions do to the stones in the next frame. */
export function gambarAksiBelakang(ctx: Ctx, t: number) {
  const daftar = daftarAksiTampil();
  const host = titikAksiHost();
  keadaanMelayang.pelangiM = keadaanMelayang.amblasM = keadaanMelayang.batuSembunyi = null;
  keadaanMelayang.statAksiM = daftar.length;
  keadaanMelayang.wajahM.length = lapisDepan.length = 0;
  for (const aksi of daftar) GAMBAR_AKSI_BARU[aksi.km]?.(ctx, aksi, t, host);
}

/** Under the camera, right after the host. */
export function gambarAksiDepan(ctx: Ctx, t: number) {
  const host = titikAksiHost();
  for (const gambar of lapisDepan) gambar(ctx, t, host);
}
