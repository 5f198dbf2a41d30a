/*
 * Joins the audio context, music, one-shot sounds and tension sounds into the object the game
 * talks to. Nothing can sound before siap has built the engine, and a failed build is tried again
 * at the next call. Until the required cues are decoded, recipe names given to bunyi are
 * synthesized; from then on game events and the state watcher set off cues. That switch also waits
 * for pasang to hand over the game state.
 */
import { jepitSatu } from '../../runtime/kanvas/easing';
import { buatAcak } from '../../shared/acak';
import { setGantiSuara } from '../../shared/suara/berkas';
import { buatKonteksAudio } from '../../shared/suara/konteks';
import { bangunkan, busTerdengar, LEVEL_AWAL } from '../../shared/suara/pemutar/meja';
import { AUDIO_ASET } from '../../shared/tangga/audio';
import { audioTangga as audio } from '../aset/pemuat';
import { REDAM_DB } from '../tetapan';
import { CUE_WAJIB, entriCue } from './cue';
import { BENIH_SUARA, BUS_TANGGA, buatGrafik } from './grafik';
import { buatMusik, buatPeredam } from './musik';
import { buatPemantau } from './pantau';
import { type PemainCue, pasangCuePeristiwa } from './peristiwa';
import { buatBunyiSekali } from './sekali';
import { buatDengung, buatTarik, CUE_TARIK } from './tegang';
import type { KeadaanSuara, LevelTangga, SuaraTangga } from './tipe';

export type { SuaraTangga } from './tipe';

/** All that needs an audio context; null where none can be had. */
function bangunMesin(acak: () => number) {
  const ctx = buatKonteksAudio();
  if (!ctx) return null;
  try {
    const grafik = buatGrafik(ctx, acak);
    return { ctx, grafik, musik: buatMusik(grafik, audio), redam: buatPeredam(grafik) };
  } catch {
    // A page may hold only a few contexts, and the next gesture makes another.
    ctx.close().catch(() => {});
    return null;
  }
}

/** The game's sound: synthesized at first, recorded as soon as the cues that matter most are decoded. */
export function buatSuaraTangga({ musik: adaMusik = true }: { musik?: boolean } = {}): SuaraTangga {
  // buatBunyiSekali holds this same object, so atur writes levels into it rather than replacing
  // it.
  const vol: LevelTangga = { ...LEVEL_AWAL };
  const acak = buatAcak(BENIH_SUARA);
  let mesin: ReturnType<typeof bangunMesin> = null;
  let keadaan: KeadaanSuara | null = null;
  let berkasAktif = false;
  let mauMusik = false;

  // Passed on as a function because mesin is still null when the parts below are made, and the
  // context's state can change later.
  const berjalan = () => (mesin?.ctx.state === 'running' ? mesin.grafik : null);
  const bolehMusik = () => adaMusik && busTerdengar(vol, 'musik');
  const terdekode = (cue: string) => audio.ambilBuffer(mesin?.ctx ?? null, cue) !== null;
  const redam = (db = REDAM_DB, tahan = 1.2) => mesin?.redam(db, tahan);

  function aktif(): boolean {
    // Once true this stays true, so the cues are not checked again until sampelSiap clears it. One
    // undecoded required cue keeps it false.
    berkasAktif ||= keadaan !== null && CUE_WAJIB.every(terdekode);
    return berkasAktif;
  }

  const { sintesis, sfx, hitungan } = buatBunyiSekali({ audio, vol, berjalan, redam });
  const pilih = (...cue: string[]) => cue[Math.floor(acak() * cue.length)];
  const pemain: PemainCue = { aktif, sfx, redam, pilih, kini: () => mesin?.ctx.currentTime ?? 0 };
  const pemantau = buatPemantau(pemain);
  const tarik = buatTarik(audio);
  const dengung = buatDengung();

  function terapkanLevel() {
    mesin?.grafik.atur(vol);
    // mauMusik stays as it was, so perbarui starts the music again once its bus can be heard.
    if (!bolehMusik()) mesin?.musik.hentikan(0.3);
  }

  function siap() {
    if (!mesin) {
      mesin = bangunMesin(acak);
      // Levels set before the engine existed are in vol alone and reach the graph here.
      terapkanLevel();
      // While the browser kept the page silent, it loaded without its sounds.
      if (mesin && keadaan) void audio.muatSemuaAudio(mesin.ctx);
    }
    if (mesin) bangunkan(mesin.ctx);
  }

  function tegang(diminta: number) {
    if (!mesin) return;
    // The fallback turns NaN into 0 before the clamp; an inaudible bus also gives 0.
    const level = busTerdengar(vol, 'adu') ? jepitSatu(diminta || 0) : 0;
    const direkam = aktif() && terdekode(CUE_TARIK);
    // The voice not in use is stopped first, so the synthesized and the recorded one do not run on
    // together after a switch.
    (direkam ? dengung : tarik).hentikan();
    (direkam ? tarik : dengung).atur(mesin.grafik, level);
  }

  return {
    get ctx() {
      return mesin?.ctx ?? null;
    },
    get nyala() {
      return berjalan() !== null;
    },
    ...{ siap, sfx, tegang, redam },
    atur(setelan) {
      for (const bus of BUS_TANGGA) vol[bus] = setelan[bus] ?? vol[bus];
      // Replacement sounds change only with settings that carry both keys; a partial update that
      // lacks one leaves them alone.
      if ('musik' in setelan && 'utama' in setelan) setGantiSuara(setelan.ganti ?? {});
      terapkanLevel();
    },
    bunyi(nama, gain) {
      if (entriCue(nama)) sfx(nama, { gain });
      else if (!aktif()) sintesis(nama, gain);
    },
    coba(cue) {
      siap();
      // A synthesized backup may be heard and still give false, as sfx returns null for it.
      return sfx(cue, { paksa: true, prio: true }) !== null;
    },
    musik(on) {
      mauMusik = on;
      if (!on) mesin?.musik.hentikan(0.6);
      else if (bolehMusik()) mesin?.musik.minta();
    },
    pasang(inti, keadaanGame) {
      keadaan = keadaanGame;
      pasangCuePeristiwa(inti, pemain);
      inti.on('reset', pemantau.lupakan);
    },
    perbarui(dt) {
      if (!berjalan()) return;
      // Music can follow the state before the recordings take over, whereas the watcher waits for
      // them.
      if (mauMusik && bolehMusik()) mesin?.musik.langkah(keadaan, dt);
      if (keadaan && aktif()) pemantau.langkah(keadaan, dt);
    },
    diam() {
      tegang(0);
      tarik.hentikan();
      dengung.hentikan();
    },
    sampelSiap() {
      berkasAktif = false;
      return aktif();
    },
    status() {
      const cue = Object.keys(AUDIO_ASET);
      return {
        konteks: mesin?.ctx.state ?? 'tidak ada',
        berkasAktif: aktif(),
        siap: cue.filter(terdekode).length,
        total: cue.length,
        musik: mauMusik && bolehMusik() ? (mesin?.musik.status() ?? 'menunggu') : 'mati',
        sampelJalan: hitungan.jalan,
        vol: { ...vol },
        putar: { ...hitungan.putar },
      };
    },
    ketuk: () => mesin?.grafik.kompresor ?? null,
  };
}
