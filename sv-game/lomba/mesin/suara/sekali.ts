/*
 * Starts short sounds on request. `main` picks the source for a key, asks `penjaga` for leave,
 * counts the play and starts it on the key's bus. While neither an attached buffer nor a decoded
 * file is there, the recipe plays and the file is requested, so a later call can use it. The
 * caller shares the state: it fills `terpasang` and reads the two counters.
 */
import type { AudioAset } from '../../../runtime/kanvas/audio';
import type { Acak } from '../../../shared/acak';
import { ambilMilik, jepit } from '../../../shared/bersih/saring';
import { buatGain } from '../../../shared/suara/pemutar/meja';
import type { OpsiMain } from '../../../shared/suara/pemutar/panggung';
import { buatPenjaga } from '../../../shared/suara/pemutar/penjaga';
import { mainkan } from '../../../shared/suara/resep/suara';
import type { BarisSuara, BunyiGame, GrafikLomba } from './tipe';

const BATAS_SUARA_LOMBA = 6;

function hitung(buku: Record<string, number>, kunci: string) {
  buku[kunci] = (buku[kunci] ?? 0) + 1;
}

/** The one-shots of a race, each from the first that is there: an attached buffer, its file, its recipe. */
export function buatBunyiSekali(game: BunyiGame, audio: AudioAset, acak: Acak) {
  const penjaga = buatPenjaga(BATAS_SUARA_LOMBA);
  const terpasang = new Map<string, AudioBuffer>();
  const diminta = new Set<string>();
  const putar: Record<string, number> = {};
  const putarBerkas: Record<string, number> = {};

  function putarTerpasang(ctx: BaseAudioContext, buffer: AudioBuffer, bus: AudioNode, kuat: number) {
    const sumber = ctx.createBufferSource();
    sumber.buffer = buffer;
    sumber.connect(buatGain(ctx, bus, kuat));
    sumber.start();
  }

  function putarResep({ ctx, panggung }: GrafikLomba, kunci: string, bus: AudioNode, opsi: OpsiMain): boolean {
    // Asked for once per key and not awaited: this play still takes the recipe, and a load that
    // fails is not repeated from here.
    if (!diminta.has(kunci)) {
      diminta.add(kunci);
      void audio.muatBufferAudio(ctx, kunci);
    }
    const resep = ambilMilik(game.resep, kunci);
    if (resep) mainkan(panggung, resep(opsi, acak), ctx.currentTime, () => bus);
    return resep !== undefined;
  }

  function main(grafik: GrafikLomba, kunci: string, [namaBus, jeda]: BarisSuara, opsi: OpsiMain): boolean {
    const { ctx } = grafik;
    const sendiri = terpasang.get(kunci);
    const berkas = !sendiri && ambilMilik(game.berkas, kunci) ? audio.ambilBuffer(ctx, kunci) : null;
    // Only the `bernada` key's file changes speed, between 0.5 and 2. A `nada` of 3 gives 2, so a
    // file of 4 seconds is passed to `jatah` as 2.
    const laju = berkas && kunci === game.bernada ? jepit(opsi.nada, 0.5, 2) : 1;
    const buffer = sendiri ?? berkas;
    const jatah = game.jatah(buffer && buffer.duration / laju);
    // A refused sound leaves here uncounted, and its file is not requested.
    if (!penjaga.izinkan(kunci, ctx.currentTime, { jeda, penting: game.penting.has(kunci), ...jatah })) return false;
    hitung(putar, kunci);

    const bus = grafik.bus[namaBus];
    if (sendiri) putarTerpasang(ctx, sendiri, bus, opsi.kuat);
    else if (berkas) {
      audio.putarSumberAudio(ctx, kunci, bus, { mentah: true, db: game.db(kunci), gain: opsi.kuat, laju });
      hitung(putarBerkas, kunci);
    } else return putarResep(grafik, kunci, bus, opsi);
    return true;
  }

  return { main, terpasang, putar, putarBerkas };
}
