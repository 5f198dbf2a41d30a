// The world behind the vehicles: the camera on it, its state over a round, and its layers in their order.
import { ingat } from '../../../runtime/kanvas/hafalan';
import { jepit } from '../../../shared/bersih/saring';
import { dekati } from '../../../shared/kurva';
import { BATAS_START } from '../../inti/mobil';
import type { CaraMenang } from '../../inti/tipe-menang';
import { letakElemen, RENDER_25 } from '../../kanvas';
import {
  adalahZonaAspal,
  ambilGeserLapis,
  buatDebuBan,
  buatGarisFinis,
  buatGeserLapis,
  buatJalurJalan,
  buatKamera2d,
  buatKeadaanGedung,
  daftarGapura,
  type Gapura,
  type Gedung2d,
  gambarDebuBan,
  gambarGapura,
  gambarGarisFinis,
  gambarGarisJalan,
  gambarGedung,
  gambarLatar,
  gambarMarkaLintasan,
  gambarPagar,
  gambarRonaZona,
  gambarRumputDepan,
  gambarTanah2d,
  gambarTepiJalan,
  gambarTrotoar,
  gedungUntukMobil,
  guncangGedung,
  hitungGeserLapis,
  type InfoJalan,
  type InfoLatar,
  type InfoTepi,
  ikutiKamera2d,
  type KeadaanGedung,
  type KonteksMarka,
  ledakkanGedung,
  muatGedung2d,
  panjangZona,
  perbaruiDebuBan,
  perbaruiGarisFinis,
  perbaruiGedung,
  perbaruiGeserLapis,
  perbaruiJalurJalan,
  pulihkanGedung,
  rayakanGedung,
  rentangUntuk,
  tandaiTekanTembok,
  ZONA_AWAL_2D,
  zonaDariId,
} from '../dunia';
import { buatProyeksi2d, type Pentas2d } from '../keadaan';
import { muatRig2d, rigHost } from '../kendaraan';
import { type Ctx, GUDANG_2D, PX_PER_METER_2D, pxPerMeter } from '../kuas';
import { selimuti } from '../layar/cuaca';
import { KUALITAS_2D } from '../tetapan';

export interface OpsiPemandangan extends Pick<Pentas2d, 'G' | 'S' | 'V'> {
  ctx: Ctx;
  menang: CaraMenang;
  /** The first zone's id, or "". */
  zona: string;
  tribun: { readonly lompat: number };
}

const UJUNG_BAWAAN = 1016;
/** Near the start so much road stays in view, for the gate and its building, m. */
const RENTANG_START = 6.5;
/** What shows behind a winner's car, where a wide screen has the stand, and beyond the building that celebrates, m. */
const TEPI_PESTA = { tegak: 5, datar: 12, gedung: 1.5 };
/** From a car's centre to its tail, which stays in view even where the building does not fit beside it, m. */
const EKOR = 3;
/** From farther away a winner is not at the finish, m. */
const JAUH_PESTA = 20;

const pasanganGedung = ingat(gedungUntukMobil);

export function buatPemandangan({ G, S, V, ctx, menang, zona, tribun }: OpsiPemandangan) {
  const R = RENDER_25;
  const kual = KUALITAS_2D[R.kualitas];
  const awal = zona ? zonaDariId(zona).id : ZONA_AWAL_2D;
  const kamera = buatKamera2d();
  const off = buatGeserLapis();
  const P = buatProyeksi2d(G, V, kamera);
  const gedung = { start: buatKeadaanGedung(), finis: buatKeadaanGedung() };
  const debu = buatDebuBan();
  const marka: KonteksMarka = { g: ctx, P, R, S, G, menang, garis: buatGarisFinis(), waktu: 0 };
  /** What the backdrop, the roadside and the road read; it is refreshed once a frame. */
  const info: InfoLatar & InfoTepi & InfoJalan = {
    ...{ P, off, kual, awal, jalur: buatJalurJalan(), lompat: false },
    ...{ W: 0, H: 0, px: 0, ty: 0, yTengah: 0, waktu: 0, penonton: 0 },
    ...{ camX: 0, hostX: 0, x0: 0, x1: 0, ujung: 0, panjangArena: 0, panjangZ: 0 },
  };
  let gapura: readonly Gapura[] = [];
  let tampil = zonaDariId(awal);
  let mobilTermuat = '';
  /** How far the camera looks past the car, m. */
  let geser = 0;

  const panjangArena = () => G.track?.finish || S.aturan.panjangArena || 1000;
  const garisStart = () => G.batasStart ?? BATAS_START;
  const ujungJalan = () => G.track?.ujung ?? UJUNG_BAWAAN;

  /** The far edge of the building that celebrates; null while none does, or when the car is far from it. */
  function tepiPesta(x: number) {
    if (gedung.finis.mode !== 'rayakan' || ujungJalan() - x > JAUH_PESTA) return null;
    return ujungJalan() + 2 + pasanganGedung(V.mobil).finis.w / PX_PER_METER_2D + TEPI_PESTA.gedung;
  }

  /** `rentang` is how far the pushers reach from the host, `angkat` its height above the road; both in m. */
  function ikuti(x: number, rentang: number, angkat: number, dt: number) {
    const lebar = R.W / PX_PER_METER_2D;
    const pesta = tepiPesta(x);
    let perlu = Math.max(rentang, RENTANG_START * jepit(1 - (x - garisStart() - 8) / 10, 0, 1));
    let tujuan = 0;
    if (pesta !== null) {
      const belakang = x - TEPI_PESTA[R.arah];
      // At the widest it shows two widths.
      tujuan = Math.min(Math.max((belakang + pesta) / 2, pesta - lebar) - x, lebar - EKOR);
      perlu = rentangUntuk(pesta - belakang);
    }
    geser = dekati(geser, tujuan, 2, dt);
    const fokus = x + geser;
    ikutiKamera2d(kamera, fokus, P.h, V.vT, dt, perlu, lebar, P.h(fokus) + angkat, V.diam);
  }

  function segarkanInfo(dt: number) {
    const puncak = perbaruiJalurJalan(info.jalur, P, kamera.x, R.W) - 8;
    // At once upwards, or the road would stand above the horizon.
    V.yHor = Math.min(puncak, dekati(V.yHor ?? puncak, puncak, 2.2, dt));
    info.W = R.W;
    info.H = R.H;
    info.px = pxPerMeter(P);
    info.ty = V.ty;
    info.yTengah = V.yHor;
    info.waktu = marka.waktu = R.waktu;
    info.camX = kamera.x;
    info.hostX = kamera.x - geser;
    info.x0 = kamera.x - R.W / 2 / info.px - 5;
    info.x1 = kamera.x + R.W / 2 / info.px + 5;
    info.ujung = ujungJalan();
    info.panjangArena = panjangArena();
    info.panjangZ = panjangZona(info.panjangArena);
    info.penonton = letakElemen('penonton').on ? kual.penonton : 0;
    info.lompat = tribun.lompat > 0;
  }

  function muatMilikMobil() {
    if (mobilTermuat === V.mobil || !GUDANG_2D.rig) return;
    // The buildings' manifest may come later still.
    if (GUDANG_2D.gedung) mobilTermuat = V.mobil;
    const { kunciStart, kunciFinis } = pasanganGedung(V.mobil);
    void muatRig2d(rigHost(V.mobil));
    void muatGedung2d(kunciStart);
    void muatGedung2d(kunciFinis);
  }

  /** After the camera has moved. Gives the screen shake that a burning building asks for. */
  function perbarui(dt: number): number {
    segarkanInfo(dt);
    muatMilikMobil();
    perbaruiGeserLapis(off, kamera.x, kamera.zoom);
    perbaruiGedung(gedung.start, dt);
    perbaruiGedung(gedung.finis, dt);
    perbaruiGarisFinis(marka, dt);
    return guncangGedung(gedung.start);
  }

  /** It stands beside `tepi`, on the side `sisi`. */
  function dirikanGedung(rupa: Gedung2d, st: KeadaanGedung, tepi: number, sisi: number) {
    const letak = tepi + (sisi * rupa.w) / PX_PER_METER_2D / 2;
    const x = P.sx(letak);
    const lebar = rupa.w * P.zoom;
    if (x >= -lebar && x <= R.W + lebar) gambarGedung(ctx, rupa, st, x, P.syH(letak, 0) + 4, P.zoom, R.waktu);
  }

  function gambar() {
    const { zd, gelap } = gambarLatar(ctx, info);
    tampil = zd.t > 0.5 ? zd.b : zd.a;
    V.aspal = adalahZonaAspal(tampil);
    const { start, finis } = pasanganGedung(V.mobil);
    dirikanGedung(start, gedung.start, garisStart() - 1.2, -1);
    dirikanGedung(finis, gedung.finis, info.ujung + 2, 1);
    gambarGapura(ctx, gapura, info);
    gambarTrotoar(ctx, tampil, info.jalur);
    gambarTepiJalan(ctx, info);
    gambarPagar(ctx, info);
    gambarMarkaLintasan(marka);
    gambarTanah2d(ctx, tampil, info);
    gambarGarisJalan(marka);
    if (gelap > 0) selimuti(ctx, 'rgb(8,12,48)', gelap);
    gambarRonaZona(ctx, zd.a, R.W, R.H, 1 - zd.t);
    if (zd.t > 0) gambarRonaZona(ctx, zd.b, R.W, R.H, zd.t);
  }

  return {
    P,
    ikuti,
    perbarui,
    gambar,
    /** The id of the zone shown. */
    zona: () => tampil.id,
    gambarDebu(x: number, laju: number, takaran: number, dt: number) {
      perbaruiDebuBan(debu, dt, x, laju, takaran);
      gambarDebuBan(ctx, P, debu, tampil.depan);
    },
    gambarRumput: () => gambarRumputDepan(ctx, R.W, R.H, off.cam, R.waktu),
    gambarKonfeti: () => gambarGarisFinis(marka),
    tekanTembok: () => tandaiTekanTembok(marka),
    pasangGapura() {
      gapura = daftarGapura(panjangArena(), awal);
    },
    lupakanPosisi() {
      off.awal = false;
      V.yHor = undefined;
    },
    ronde() {
      geser = 0;
      pulihkanGedung(gedung.start);
      pulihkanGedung(gedung.finis);
    },
    hasil(menang: boolean) {
      if (menang) rayakanGedung(gedung.finis, S.ronde);
      else ledakkanGedung(gedung.start, S.ronde);
    },
    /** The building that the round ended at, on the origin. */
    gambarGedungHasil(g: Ctx, menang: boolean) {
      const sisi = menang ? 'finis' : 'start';
      gambarGedung(g, pasanganGedung(V.mobil)[sisi], gedung[sisi], 0, 0, 1, R.waktu);
    },
    /** For the page's test handle. */
    pegangan: { kamera, off, gedung, lapisOff: () => ambilGeserLapis(off), kecepatanLapis: hitungGeserLapis },
  };
}
