// The director of all that happens at moments: cards, podium, duel, war, finish, free actions and effects.
import { gambarSpanduk } from '../../../runtime/kanvas/gambar-spanduk';
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { bulatkan } from '../../../shared/bersih/saring';
import { ambilElemenBaruMentah, geserRuangAtas } from '../../../shared/tanjakan/elemen-kanvas';
import { AKSI_TANJAKAN } from '../../../shared/tanjakan/tabel';
import { BATAS_MUAT_DETIK } from '../../../shared/tanjakan/tabel-25d';
import {
  ADEGAN_25,
  ada,
  buatKartuSplash,
  buatLapisAtas,
  buatMomenPodium,
  GRUP_PERLU,
  guncangKamera,
  hangatkan,
  kilatLayar,
  PERAN_25,
  RENDER_25,
} from '../../kanvas';
import type { MikserSuara } from '../../kanvas/suara';
import type { Golongan, KabarGift, KaitTampilan, KonteksInti } from '../../tipe';
import { momenKamera } from '../kamera';
import { buatEfekAksi } from '../klasik/efek';
import { buatAksiGratis } from '../klasik/gratis';
import type { KonteksMomen } from '../klasik/konteks';
import { buatMomenAdu } from '../klasik/momen/adu';
import { buatMomenFinis } from '../klasik/momen/finis';
import { buatMomenWar } from '../klasik/momen/war';
import type { Kumpul } from '../klasik/tugas';
import { buatAkhirRonde } from './akhir-ronde';

export type LapisMomen = 'tanah' | 'tegak' | 'udara' | 'layar';

/** The layers of the new rules wrap its operations, so callers look them up at every call. */
export type Momen25 = ReturnType<typeof buatMomen25>;

interface OpsiMomen25 extends Pick<KonteksMomen, 'host' | 'dunia' | 'partikel'> {
  inti: KonteksInti;
  suara?: MikserSuara | null;
  /** A recording sees the main canvas only. */
  rekam?: boolean;
}

/**
 * A weaker zoom does not replace a stronger one that still runs, and the result is then false. The
 * small margin lets an equal zoom through: while 1.2 runs, 1.1 is turned down but 1.2 may start
 * again.
 */
function dekat(zoom: number, detik: number) {
  const { momenSampai, zoomMomen } = ADEGAN_25.kamera;
  return !(RENDER_25.waktu < momenSampai && zoomMomen > zoom + 0.001) && momenKamera(zoom, detik);
}

/** While a page loads, names would pass unseen. It does not wait for ever: without its art a card looks plainer. */
export const seniTiba = (id: string): boolean => ada(id) || RENDER_25.waktu > BATAS_MUAT_DETIK;

/** Draws the brand's plane where the overlay has it. */
function buatPesawatMerek() {
  // One options object serves all frames, so every field that can change is written again before
  // each drawing.
  const opsi = { W: 0, y: 0, skala: 0, tahan: false };
  let overlay: typeof ADEGAN_25.ovl | undefined;
  let elemen = ambilElemenBaruMentah(null, 'pesawat');
  let geser = 0;
  return (ctx: Ctx, tahan: boolean) => {
    // Position and switch are worked out again only when the overlay is another object. A change
    // made inside the same object goes unnoticed here.
    if (overlay !== ADEGAN_25.ovl) {
      overlay = ADEGAN_25.ovl;
      elemen = ambilElemenBaruMentah(overlay, 'pesawat');
      geser = elemen.y + geserRuangAtas(overlay, 0.24 + elemen.y);
    }
    if (!elemen.on) return;
    const tegak = RENDER_25.arah === 'tegak';
    opsi.W = RENDER_25.W;
    // The height is a share of the canvas: upright with no shift it is 0.3 of H, otherwise 0.24.
    opsi.y = ((tegak ? 0.3 : 0.24) + geser) * RENDER_25.H;
    opsi.skala = (tegak ? 0.42 : 0.36) * elemen.uk;
    opsi.tahan = tahan;
    gambarSpanduk(ctx, RENDER_25.waktu, opsi);
  };
}

export function buatMomen25({ inti, suara, rekam = false, ...bagian }: OpsiMomen25) {
  const { G, S } = inti;
  const { hud } = G;
  // Without a mixer the answer is false, so a caller can tell that nothing was played.
  const bunyi: KonteksMomen['bunyi'] = (isyarat, opsi) => suara?.bunyi(isyarat, opsi) ?? false;
  // One context is shared by all the parts below. What the caller passes in `bagian` is spread in
  // after the common fields.
  const k: KonteksMomen = {
    ...{ G, S, inti, hud, bunyi, dekat, ...bagian },
    sintesis: suara?.sintesis ?? bunyi,
    hujan: (level) => suara?.hujan(level),
    guncang: guncangKamera,
    kilat: kilatLayar,
  };
  const kartu = buatKartuSplash(k);
  const podium = buatMomenPodium(k);
  // The duel gets the card part as well, so the cards must be made before it.
  const adu = buatMomenAdu(k, kartu);
  const war = buatMomenWar(k);
  const finis = buatMomenFinis(k);
  const gratis = buatAksiGratis(k);
  const efek = buatEfekAksi(k);
  const akhir = buatAkhirRonde(k);
  // The finish is not in this list: its `perbarui` is handed out below as `finis`, and the caller
  // has to run it.
  const semua = [akhir, kartu, podium, adu, war, gratis, efek];
  const gambarPesawatMerek = buatPesawatMerek();
  const atas = buatLapisAtas();
  let keUtama = rekam;
  let dihangatkan = false;
  let podiumDitawarkan = false;

  // The card is offered to the HUD first, then the sounds follow. A vehicle with neither a splash
  // nor an arrival sound gets the plain `tnWus`; one with only an arrival sound gets nothing in
  // its place. A big one sounds a second cue on top, chosen by team.
  function picu(kind: string, n: number, names: readonly string[], tim: Golongan, ev: string, meter: number): boolean {
    hud.splash?.(kind, n, names, tim, ev, meter);
    const peran = PERAN_25[kind];
    if (kind === 'mobil') bunyi('tnAngkot', { nada: 0.78 });
    else if (peran?.splash) bunyi(peran.splash);
    else if (!peran?.tiba) bunyi('tnWus', { kuat: 0.75 });
    if (peran?.besar) bunyi(tim === 'musuh' ? 'tnSplashTurun' : 'tnSplashBesar');
    return true;
  }

  /** The podium's art may come while the HUD already shows its own result; the HUD then asks once more. */
  function tawarkanPodium() {
    // Nothing is offered outside the result phase, without result data, a second time in the
    // round, or when a podium is already there.
    if (S.fase !== 'hasil' || !S.dataHasil || podiumDitawarkan || podium.ada()) return;
    if (!ada('momen.podium') || !ada(S.hasil === 'menang' ? 'momen.menang' : 'momen.kalah')) return;
    // Set before the HUD is called, so that this offer is made once until `ronde` clears the flag.
    podiumDitawarkan = true;
    hud.hasil?.(S.hasil, S.win, S.dataHasil);
  }

  function perbarui(dt: number) {
    for (const satu of semua) satu.perbarui(dt);
    // The tense music plays during the final stretch of play and during the duel phase of a duel.
    suara?.musikAkhir((S.fase === 'main' && S.finishT > 0) || inti.adu.st.momen?.fase === 'duel');
    // The wider group is warmed once, as soon as this card's picture is there. The frame does not
    // wait for it.
    if (!dihangatkan && ada('splash.maju4')) {
      dihangatkan = true;
      void hangatkan({ grup: GRUP_PERLU });
    }
    tawarkanPodium();
  }

  const atasBerisi = () => kartu.aktif() || podium.aktif();

  function gambarAtas(utama: Ctx) {
    const berisi = atasBerisi();
    // The upper canvas must be emptied when nothing is shown and also when the drawing moves to
    // the main one, or the last cards would stay on it.
    if (!berisi || keUtama) atas.kosongkan();
    if (!berisi) return;
    // If the upper canvas cannot be prepared, cards and podium fall back to the main one. The
    // podium is drawn first, so the cards lie over it.
    const ctx = (keUtama ? null : atas.siapkan()) ?? utama;
    podium.gambar(ctx);
    kartu.gambar(ctx);
  }

  // Only `tegak` hands its drawings to the depth list; the other layers draw at once, in the order
  // written here. For `tanah` nothing is drawn.
  function gambar(ctx: Ctx, lapis: LapisMomen, tambah: Kumpul) {
    if (lapis === 'tegak') gratis.gambar(ctx, lapis, tambah);
    else if (lapis === 'udara') {
      adu.gambar(ctx);
      efek.gambar(ctx, lapis);
      gratis.gambar(ctx, lapis);
      finis.gambar(ctx);
      gambarPesawatMerek(ctx, S.fase === 'hasil' || atasBerisi());
    } else if (lapis === 'layar') {
      efek.gambar(ctx, lapis);
      war.gambar(ctx);
      gambarAtas(ctx);
    }
  }

  return {
    picu,
    perbarui,
    gambar,
    splashBesar: kartu.besar,
    hasilSendiri: podium.tampil,
    aksiMasuk: gratis.aksiMasuk,
    gambarAktor: gratis.gambarAktor,
    aktor: efek.aktor,
    win: efek.win,
    belumDibaca: () => [...kartu.belumDibaca(), ...efek.belumDibaca()],
    // False means that the art is still awaited and nothing was done with the gift, so it can be
    // offered again. A gift that is worth wins is counted by number: 3 gifts of 2 wins make 6. The
    // others go to the HUD.
    susulkan(kabar: KabarGift) {
      if (!seniTiba('splash.maju4')) return false;
      const win = AKSI_TANJAKAN[kabar.kind]?.win;
      if (win) efek.win(kabar.n * win, kabar.by, true);
      else hud.susulkan?.(kabar);
      return true;
    },
    adu: adu.kait,
    finis: finis.perbarui,
    hasil: akhir.hasil,
    /** For a layer that announces carried pushes. */
    lanjut: undefined as KaitTampilan['lanjut'],
    // A new round clears every part, and only then may the podium be offered again.
    ronde() {
      kartu.bersihkan();
      podium.tutup();
      gratis.bersihkan();
      efek.bersihkan();
      war.reset();
      finis.reset();
      akhir.reset();
      efek.ronde();
      adu.kait.reset();
      podiumDitawarkan = false;
    },
    // Less than a new round: free actions, effects and rain stop, while cards, podium and waiting
    // cues go on.
    bersihkan() {
      gratis.bersihkan();
      efek.bersihkan();
      k.hujan(0);
    },
    /** Draws cards and podium under the HUD, on the main canvas. */
    atasKeUtama(on = true): boolean {
      // A recording stays on the main canvas even when this is called with false. The result tells
      // where the drawing really goes.
      keUtama = on || rekam;
      return keUtama;
    },
    keadaan: () => ({
      splash: kartu.keadaan(),
      hasil: podium.keadaan(),
      finis: finis.keadaan(),
      gratis: gratis.keadaan(),
      ekstra: efek.keadaan(),
      war: bulatkan(war.W, 2),
      lapisAtas: keUtama ? 'utama' : atas.kanvas ? 'atas' : 'belum',
      suara: suara?.status() ?? null,
    }),
  };
}
