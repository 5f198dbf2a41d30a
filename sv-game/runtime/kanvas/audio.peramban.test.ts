/*
 * Loads real sounds of the game in each format and renders the music offline past its loop point,
 * so the result can be measured in samples. The page returns the loading stages, lengths and
 * levels, and the checks run outside it.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../uji/peramban';

it.each(['ogg', 'mp3'])(
  'plays a tune of the build from its %s file across the loop point without a click',
  async (format) => {
    const hal = await bukaHalaman();
    // Without the Ogg files the loader has to go on to the MP3.
    if (format === 'mp3') await hal.route('**/*.ogg', (rute) => rute.fulfill({ status: 404 }));
    const hasil = await hal.evaluate(async () => {
      const { buatAudioAset } = await import('/game/runtime/kanvas/audio.ts');
      const { AUDIO_ASET } = await import('/game/shared/tangga/audio.ts');
      const { tgMusikTegang, tgNaga } = AUDIO_ASET;
      const audio = buatAudioAset({ folder: '/game/tangga/', tabel: { tgNaga, tgMusikTegang } });
      const CUPLIK = 48_000;
      const ctx = new OfflineAudioContext(1, 2 * CUPLIK, CUPLIK);
      const kurang = () => audio.audioBelumSiap(ctx, { musik: true }).map(({ kunci }) => kunci);

      const tahap = [kurang()];
      // Music is left out unless asked for, so the tense tune is still missing after this pass.
      await audio.muatSemuaAudio(ctx);
      tahap.push(kurang());
      const muat = audio.muatBufferAudio(ctx, 'tgMusikTegang');
      // The cache holds a promise at this moment, not a buffer, so the answer is null.
      const selagiMuat = audio.ambilBuffer(ctx, 'tgMusikTegang');
      const lagu = (await muat)!;
      tahap.push(kurang());

      // The loop ends one second after this start.
      audio.putarSumberAudio(ctx, 'tgMusikTegang', null, { offset: 15 });
      const terdengar = (await ctx.startRendering()).getChannelData(0);
      // From 16.1 s on the file holds what would have followed had the loop not jumped back.
      const [kiri, kanan] = [0, 1].map((kanal) => lagu.getChannelData(kanal).subarray(Math.round(16.1 * CUPLIK)));
      const db = (isi: Float32Array) => 10 * Math.log10(isi.reduce((jumlah, x) => jumlah + x * x, 0) / isi.length);
      const sesudah = terdengar.subarray(CUPLIK, 1.05 * CUPLIK);
      // Subtracts that continuation, mixed down to mono as the one-channel context does. The
      // smaller the rest over these 0.05 s, the smoother the jump.
      const bedaDariLanjutan = sesudah.map((x, i) => x - (kiri[i] + kanan[i]) / 2);
      return {
        tahap,
        selagiMuat,
        lama: [lagu.duration, audio.ambilBuffer(ctx, 'tgNaga')!.duration],
        keras: db(terdengar.subarray(CUPLIK)),
        loncatan: db(bedaDariLanjutan) - db(sesudah),
      };
    });
    expect(hasil).toMatchObject({ tahap: [['tgNaga', 'tgMusikTegang'], ['tgMusikTegang'], []], selagiMuat: null });
    // An MP3 is padded to whole frames.
    for (const [i, lama] of [16.2, 3].entries()) expect(Math.abs(hasil.lama[i] - lama)).toBeLessThan(0.1);
    // Silence after the loop point would give minus infinity here.
    expect(hasil.keras).toBeGreaterThan(-24);
    expect(hasil.loncatan).toBeLessThan(-12);
    expect(hal.galat).toEqual([]);
  },
);
