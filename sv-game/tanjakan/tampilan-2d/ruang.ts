// All the pieces of one game, made before the core starts its first round.
import type { BusGift } from '../../runtime/bus-gift';
import { KENDARAAN_TINGKAT } from '../../shared/tanjakan/kendaraan';
import { buatPengendaliMenang } from '../inti/cara-menang';
import { JUDUL_2D } from '../judul-hasil';
import { ADEGAN_25, buatEfekBenturan, buatHitungMundur, buatIngatanAvatar, buatJudulHasil, RENDER_25 } from '../kanvas';
import type { IntiTanjakan, KonteksInti } from '../tipe';
import { buatPemandangan } from './bingkai/pemandangan';
import { buatEfekVideo } from './efek/efek-video';
import { buatVfx } from './efek/vfx';
import { pitaWin, serahkanJurus, serahkanSebagaiKendaraan, serahkanWin } from './gift';
import { buatKeadaanTampilan2d, type Isyarat2d } from './keadaan';
import { buatGerakHost, buatPantul, lukisBodiHost, rigHost } from './kendaraan';
import { type Ctx, KEADAAN_P2 } from './kuas';
import { buatPanelVs } from './layar/panel-vs';
import { buatPapanHud } from './layar/papan-hud';
import { buatTribun } from './layar/tribun';
import { buatBarWar } from './layar/war';
import { buatSinemaJurus } from './momen/jurus';
import { buatVideoWin } from './momen/video-win';
import { buatLapisElemen2d } from './panggung/elemen';
import { buatLukisHasil } from './panggung/lukis-hasil';
import { buatMomen2d } from './panggung/momen';
import { buatTataAktor } from './pendorong/tata';
import { buatPitaSplash } from './pita/splash';
import type { BarisUmpan } from './pita/umpan';
import type { LapisSuara2d } from './suara';

/** The countdown's places beside the middle: between the giants, and above a wide screen's car. */
const TEPI_HITUNG = { tegak: { x: 0.5, y: 0.435 }, datar: { x: 0.5, y: 0.405 } };
/** A vote's panel has the middle: above it, and on a wide screen beside it. */
const TEPI_GO = { tegak: { x: 0.5, y: 0.355 }, datar: { x: 0.215, y: 0.45 } };

export interface BahanRuang2d {
  ctx: Ctx;
  /** The bus's own `ingest`, by which a scene hands its gift over. */
  masukkan: BusGift['ingest'];
  akhiri: IntiTanjakan['akhiri'];
  suara: LapisSuara2d | null;
  /** The first zone's id, or "". */
  zona: string;
}

export type Ruang2d = ReturnType<typeof buatRuang2d>;

export function buatRuang2d(inti: KonteksInti, { ctx, masukkan, akhiri, suara, zona }: BahanRuang2d) {
  const { G, S, antre } = inti;
  const R = RENDER_25;
  const { kualitas } = R;
  const V = buatKeadaanTampilan2d();

  const isyarat: Isyarat2d = {
    bunyi: (nama, opsi) => suara?.bunyi(nama, opsi) ?? false,
    guncang(kuat) {
      V.getar = Math.max(V.getar, kuat);
    },
    kilat(kuat) {
      V.kilat = Math.max(V.kilat, kuat);
    },
  };
  const { bunyi, guncang, kilat } = isyarat;
  const bunyiAdegan = (nama: string, kuat = 1) => bunyi(nama, { kuat });

  function bunyiKendaraan(kind: string, kuat = 1) {
    const nama = KENDARAAN_TINGKAT[kind]?.suara;
    return nama ? bunyi(nama, { kuat: kuat >= 0.6 ? 1 : 0.85 }) : false;
  }

  // The win modes hold in this view whatever version the rules name; naming a view switches them on.
  const pengendali = buatPengendaliMenang({ G, S, akhiri }, { kunciSesi: 'tn2d-menang', syarat: () => true });
  pengendali.atur({ tampilan: '2.5d' });
  const judul = buatJudulHasil(pengendali);
  ADEGAN_25.judulHasil = (menang) => judul() ?? JUDUL_2D[menang ? 'menang' : 'kalah'];
  const menang = pengendali.cm;

  const depan = buatTribun();
  const pemandangan = buatPemandangan({ G, S, V, ctx, menang, zona, tribun: depan.st });
  const pentas = { G, S, antre, V, P: pemandangan.P };
  const kartuAdu = () => inti.adu.st.momen?.fase === 'intro';
  const elemen = buatLapisElemen2d({ S, menang, bunyi, guncang, kartuAdu });
  const efekVideo = buatEfekVideo({ kualitas });
  const rupaHost = { sopir: '', nama: '' };

  /** The host's body with livery, driver and plate; null while a picture is missing. */
  function hostKarakter() {
    rupaHost.sopir = V.sopir;
    rupaHost.nama = elemen.st.hostNama;
    return lukisBodiHost(rigHost(V.mobil), rupaHost);
  }

  const splashB = buatPitaSplash({ bunyi });
  const videoWin = buatVideoWin({
    R,
    terap: (gift) => serahkanWin(masukkan, gift),
    umumkan: (gift) => pitaWin(gift, G.skala()).forEach(splashB.tambah),
    bunyi: bunyiAdegan,
    duck: (on) => suara?.duck('video', on),
    kilat,
  });
  const wilayah = buatSinemaJurus({
    R,
    efekVideo,
    terap: (jurus) => serahkanJurus(masukkan, jurus),
    lewat: (jurus) => serahkanSebagaiKendaraan(masukkan, jurus),
    bunyi: bunyiAdegan,
    guncang,
    kilat,
    kualitas,
  });

  /** The banners and giants wait while a scene covers them, the banners also while the result does: nobody could read them. */
  function majukanKartu(dt: number) {
    const adegan = wilayah.beku || videoWin.aktif !== null;
    if (KEADAAN_P2.siap) splashB.langkah(dt, adegan || S.fase === 'hasil');
    if (!adegan) elemen.majukan(dt);
  }

  return {
    ...pentas,
    ...isyarat,
    ...{ splashB, videoWin, wilayah, majukanKartu },
    inti,
    suara,
    bunyiKendaraan,
    pengendali,
    menang,
    pemandangan,
    depan,
    elemen,
    efekVideo,
    host: buatGerakHost(),
    pantulHost: buatPantul(),
    hostKarakter,
    tataAktor: buatTataAktor(pentas),
    avatar: buatIngatanAvatar(),
    efek: buatEfekBenturan({ kualitas }),
    vfx: buatVfx({ R, tanah: () => R.H * V.ty + 6, gerakLambat: (skala, detik) => G.gerakLambat?.(skala, detik) }),
    momen2d: buatMomen2d({ G, S, ...isyarat, lukisHasil: buatLukisHasil({ V, pemandangan, hostKarakter }) }),
    papanHud: buatPapanHud(),
    pita: [] as BarisUmpan[],
    panelVs: buatPanelVs(),
    war: buatBarWar(kartuAdu),
    hitungMundur: buatHitungMundur({
      y: 0.42,
      tepi() {
        if (elemen.adaGo()) return TEPI_GO[R.arah];
        return R.arah === 'datar' || elemen.kotakRaksasa.length ? TEPI_HITUNG[R.arah] : null;
      },
      kilat: 0.26,
      selaluKilat: true,
      bunyi,
      saatAkhir: () => guncang(0.35),
    }),
  };
}
