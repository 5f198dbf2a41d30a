// What the view does when the core reports a gift, a ram or the end of a round.
import { adalahJurus } from '../../shared/tanjakan/jurus';
import { KENDARAAN_TINGKAT } from '../../shared/tanjakan/kendaraan';
import { AKSI_TANJAKAN } from '../../shared/tanjakan/tabel';
import { TINGKAT_LAMA } from '../../shared/tanjakan/tangga';
import { hitungKuatTingkat, letakElemen, RENDER_25 } from '../kanvas';
import type { AktorPendorong, Golongan, HasilRonde, KabarGift, KaitTampilan } from '../tipe';
import { NAMA_EFEK } from './efek/efek-video';
import { pitaWin } from './gift';
import { hentakSuspensi, kekuatanGerak, normalTim, TAHAN_PENDORONG } from './kendaraan';
import { sisiDorong, titikDorong } from './pendorong/rantai';
import { pendorongDari } from './pendorong/tata';
import { catatUmpan } from './pita/umpan';
import type { Ruang2d } from './ruang';
import { WARNA_TIM_2D } from './tetapan';

/** A giant's sound waits until it can be seen. */
const TUNDA_SUARA_RAKSASA_MS = 450;
const JEDA_KEMBANG_API_MS = 700;

/**
 * A kind outside the tier table counts as one coin.
 */
const koinPita = (kind: string) => KENDARAAN_TINGKAT[kind]?.koin ?? 1;

export function buatKait2d(ruang: Ruang2d, gambar: (dt: number) => void): KaitTampilan {
  const { G, S, V, suara, pemandangan, depan, efek, vfx, efekVideo, bunyi, bunyiKendaraan } = ruang;

  // Shows a gift when the core reports it. Special moves and kinds missing from the action table
  // show nothing here. The others are offered to raksasa first, and go to the feed if it declines;
  // either way they also get a banner or a HUD card.
  function picu(kind: string, n: number, names: readonly string[], g: Golongan, ev: string, meter: number) {
    const aksi = AKSI_TANJAKAN[kind];
    if (!aksi || adalahJurus(kind)) return;
    const nama = names[0] ?? '';
    const av = ruang.avatar.ambil(nama);
    const m = Math.round(meter * G.skala());
    const isi = { tim: normalTim(g), nama, label: aksi.nama || kind, n: Math.max(1, n), m };
    if (ruang.elemen.raksasa(kind, nama, av, n, m, g)) setTimeout(bunyiKendaraan, TUNDA_SUARA_RAKSASA_MS, kind);
    else catatUmpan(ruang.pita, { ...isi, kind });
    // The banner gets metres already scaled and rounded, while the HUD card gets them as the core
    // gave them.
    if (letakElemen('pita').on) ruang.splashB.tambah({ ...isi, km: kind, av, koin: koinPita(kind) });
    else G.hud.splash?.(kind, n, names, g, ev, meter);
  }

  /** The banners or cards, and the banners of the WIN gifts whose scenes wait: a snapshot has counted them already. */
  function belumDibaca(): KabarGift[] {
    const win = ruang.videoWin.belumDibaca().flatMap((satu) => pitaWin(satu, G.skala()));
    const pita = [...ruang.splashB.belumDibaca(), ...win].map(({ km, nama, n, m, tim, av }) => {
      // Banner metres are scaled, so the scale is divided out again, and susulkan multiplies it
      // back. At a scale of 2, a banner of 50 is reported as 25.
      return { kind: km, n, by: nama, sisi: tim, meter: m / G.skala(), av };
    });
    return [...pita, ...ruang.momen2d.belumDibaca()];
  }

  function susulkan(kabar: KabarGift) {
    const { kind, n, by: nama, sisi: tim, meter, av = '' } = kabar;
    const aksi = AKSI_TANJAKAN[kind];
    const isi = { tim, nama, label: aksi?.nama || kind, n, m: Math.round(meter * G.skala()) };
    if (!letakElemen('pita').on) G.hud.susulkan?.(kabar);
    else if (!aksi?.win) ruang.splashB.tambah({ ...isi, km: kind, av, koin: koinPita(kind) });
    else pitaWin({ tim, gift: [{ by: nama, n, av, koin: 0 }] }, G.skala()).forEach(ruang.splashB.tambah);
  }

  function bunyikanTabrakan(kind: string, penuh: boolean, kuat: number, level: number) {
    if (!suara) return;
    // The vehicle sound is the fallback for when the action has no arrival sound to play.
    if (!suara.aksi(kind, 'tiba', penuh ? 1 : 0.8)) bunyiKendaraan(kind, kuat);
    suara.benturan(level);
    suara.aksi(kind, 'khas', 0.9, 0.35);
    suara.suspensi(kuat);
    // Level 1 has no crowd, levels 2 and 3 a small one, and 4 and above a large one.
    if (level >= 2) suara.penonton(level >= 4 ? 'besar' : 'kecil');
  }

  function tiba(aktor: AktorPendorong, daya: number) {
    const { kind } = aktor;
    const pendorong = pendorongDari(aktor);
    // Set before the exit for special moves, so they are held too. tahanPergi answers true until
    // the render clock reaches this time.
    pendorong.tahanSampai = RENDER_25.waktu + TAHAN_PENDORONG;
    if (adalahJurus(kind)) return;
    const { tim } = pendorong;
    const bertingkat = KENDARAAN_TINGKAT[kind]?.tingkat;
    // Halves the tier, rounding up, into 1 to 5: tier 5 gives 3, tier 12 is capped at 5, and a
    // kind without a tier gives 1.
    const separuh = Math.min(5, Math.ceil((bertingkat || AKSI_TANJAKAN[kind]?.tingkat || 1) / 2));
    const kuat = hitungKuatTingkat(separuh) * (daya < 1 ? 0.6 : 1);
    // Tiers count from 1 and the table from 0. Without a vehicle tier, the halved value serves as
    // the level.
    const level = bertingkat ? TINGKAT_LAMA[bertingkat - 1] : separuh;
    const { x, y, arah } = titikDorong(ruang, tim);

    efek.picu({ x, y, kuat, warna: WARNA_TIM_2D[tim], arah });
    ruang.pantulHost.v += 0.5 * sisiDorong(tim) + 0.3 * kuat;
    hentakSuspensi(ruang.host.suspensi, sisiDorong(tim), kuat, kekuatanGerak(V.gerak));
    vfx.benturan(x, y, level, tim, arah);
    depan.pemicu.sorak(tim, 2.2);
    if (level >= 4) {
      // It lies over everything, so it shrinks with the vehicles, or it would hide the host from a wide view.
      const { zoom } = ruang.P;
      efekVideo.main(level === 5 ? NAMA_EFEK.ledakanBesar : NAMA_EFEK.ledakan, {
        x,
        y: y - 30 * zoom,
        w: (level === 5 ? 360 : 260) * zoom,
      });
      depan.pemicu.lompat(2.6);
    }
    bunyikanTabrakan(kind, daya >= 1, kuat, level);
  }

  function tambah(aktor: AktorPendorong, daya: number) {
    const pendorong = pendorongDari(aktor);
    // Takes the later of the two times, so a further push can extend the hold but never shorten
    // it.
    pendorong.tahanSampai = Math.max(pendorong.tahanSampai, RENDER_25.waktu + TAHAN_PENDORONG);
    if (adalahJurus(aktor.kind)) return;
    const { tim } = pendorong;
    const { x, y, arah } = titikDorong(ruang, tim);
    vfx.beruntun(x, y, tim);
    efek.picu({ x, y, kuat: 0.12 + 0.1 * daya, warna: WARNA_TIM_2D[tim], arah });
  }

  // letak is the fraction of the screen width. On a screen of 1920 by 1080 the width of the effect
  // is 972.
  function kembangApi(letak: number) {
    const { W, H } = RENDER_25;
    // On a wide screen as large as on an upright one: it would hide who celebrates.
    const w = 0.9 * Math.min(W, H);
    efekVideo.main(NAMA_EFEK.kembangApi, { x: letak * W, y: 0.24 * H, w, sampai: 5, gelap: 0.5 });
  }

  function hasil(jenis: HasilRonde) {
    const menang = jenis === 'menang';
    vfx.finis(menang);
    pemandangan.hasil(menang);
    if (menang) {
      kembangApi(0.25);
      // The bursts go from left to right: a quarter of the width at once, the middle after 700 ms,
      // three quarters after 1400 ms.
      setTimeout(kembangApi, JEDA_KEMBANG_API_MS, 0.5);
      setTimeout(kembangApi, 2 * JEDA_KEMBANG_API_MS, 0.75);
      depan.pemicu.lompat(5);
      return;
    }
    // Reached for any result other than a win.
    V.getar = V.kilat = 1;
  }

  /** The car is somewhere else now, and is not to be seen sliding there. */
  function lupakanPosisi() {
    // With xb undefined, the next step puts both positions at the car's x. Without this, a move
    // shorter than LOMPATAN would still be drawn as driving.
    V.xt = V.xa = V.xb = undefined;
    pemandangan.lupakanPosisi();
  }

  return {
    picu,
    belumDibaca,
    susulkan,
    pendorong: { tiba, tambah, tahanPergi: (aktor) => RENDER_25.waktu < pendorongDari(aktor).tahanSampai },
    pasangLintasan: pemandangan.pasangGapura,
    ronde() {
      pemandangan.ronde();
      // Emptied in place, because the game object hands out this same array.
      ruang.pita.length = 0;
      ruang.momen2d.ronde();
      ruang.pengendali.ronde();
      lupakanPosisi();
    },
    mobil(varian) {
      V.mobil = varian || 'mbg';
    },
    varian: () => V.mobil,
    hasil,
    // A restored round that already has its result gets the scenery for it back, without the
    // fireworks, jump or shake that hasil would start.
    pulih() {
      lupakanPosisi();
      if (S.hasil) pemandangan.hasil(S.hasil === 'menang');
    },
    jerikenDiambil: () => void bunyi('tnGlug'),
    gambar,
  };
}
