import { buatAudioAset } from '../../../runtime/kanvas/audio';
import { ambilMilik, type Rekam, saringInt } from '../../../shared/bersih/saring';
import { AUDIO_DUAKUBU_PACU3 } from '../../../shared/pacu3/audio-duakubu';
import { keluaranHalaman } from '../../../shared/suara/pemangkas';
import { buatGain } from '../../../shared/suara/pemutar/meja';
import type { OpsiBunyi } from '../../mesin/pentas';
import { alamatAsetLomba } from '../seni';
import type { SuaraPacu3 } from '../suara';

/** The mode's own sounds have no recipe: until a file is there, the engine plays one of its own instead. */
const PENGGANTI: Readonly<Record<string, string>> = { lpBerang: 'lpBlup', lpTapir: 'lpBlup', lpPompong: 'lpTelolet' };
const KUNCI = Object.keys(PENGGANTI);
const GAIN_LEVEL = [0, 0.35, 0.7, 1];
/** A sound may start again when no more than these seconds of it are left. */
const TINDIH = 0.5;

/** Three more sounds on top of the river's engine; every other key goes to that. */
export function buatSuaraDuaKubuPacu3(mesin: SuaraPacu3 | null) {
  const audio = buatAudioAset({ folder: () => alamatAsetLomba('./'), tabel: AUDIO_DUAKUBU_PACU3 });
  const level = { utama: 2, benturan: 2 };
  const selesai = new Map<string, number>();
  let pemuatan: Promise<boolean> | undefined;
  let keluar: GainNode | undefined;

  const keras = () => 0.55 * GAIN_LEVEL[level.utama] * (GAIN_LEVEL[level.benturan] / 0.7);

  const siap = () => KUNCI.filter((kunci) => audio.ambilBuffer(mesin?.ctx ?? null, kunci)).length;

  function muat(): Promise<boolean> {
    if (!mesin?.ctx) return Promise.resolve(false);
    pemuatan ??= audio.muatSemuaAudio(mesin.ctx).then(() => siap() === KUNCI.length);
    return pemuatan;
  }

  function bunyi(kunci: string, opsi?: OpsiBunyi): boolean {
    if (!mesin) return false;
    const pengganti = ambilMilik(PENGGANTI, kunci);
    if (!pengganti) return mesin.bunyi(kunci, opsi);
    const { ctx } = mesin;
    if (ctx?.state !== 'running') return false;
    const buffer = audio.ambilBuffer(ctx, kunci);
    if (!buffer) {
      void muat();
      return mesin.bunyi(pengganti, opsi);
    }
    if (keras() === 0 || (selesai.get(kunci) ?? 0) - ctx.currentTime > TINDIH) return false;
    keluar ??= buatGain(ctx, keluaranHalaman(ctx), keras());
    audio.putarSumberAudio(ctx, kunci, keluar, { gain: opsi?.kuat });
    selesai.set(kunci, ctx.currentTime + buffer.duration);
    return true;
  }

  function atur({ utama, benturan }: Rekam) {
    level.utama = saringInt(utama, 0, 3, level.utama);
    level.benturan = saringInt(benturan, 0, 3, level.benturan);
    if (keluar) keluar.gain.value = keras();
  }

  return { KUNCI, muat, bunyi, atur, siap };
}
