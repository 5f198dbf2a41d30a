import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../uji/peramban';
import type { JawabanTiruan } from '../../pc/host/desktop-tiruan';

/** A page of the control app in a live, whose device voices only note what they are asked to say. */
async function bukaBicara() {
  const hal = await bukaHalaman();
  // The callback runs in the page, so it imports its modules there and cannot use variables of
  // this file.
  await hal.evaluate(async () => {
    const { ubahKeadaan } = await import('/ui/inti/toko/index.ts');
    const { BATAS_TTS } = await import('/ui/aksi/suara/bicara.ts');
    // Keeps the wait for an engine that hangs short during the live.
    BATAS_TTS.batasLiveMs = 150;
    ubahKeadaan({ live: { on: true, startedAt: 1, game: 'tanjakan' } });
    globalThis.diucapkan = [];
    speechSynthesis.getVoices = () => [{ voiceURI: 'v1', name: 'Google Bahasa Indonesia', lang: 'id-ID' } as never];
    speechSynthesis.speak = (ucapan) => {
      // Rounded to two decimals, so that the comparison does not hang on floating-point noise.
      diucapkan.push([ucapan.text, ucapan.lang, ucapan.rate, Math.round(ucapan.pitch * 100) / 100]);
      setTimeout(() => ucapan.dispatchEvent(new Event('end')), 20);
    };
    // The browser's own setter accepts only a real SpeechSynthesisVoice and would throw on the
    // plain object above.
    Object.defineProperty(SpeechSynthesisUtterance.prototype, 'voice', { set() {} });
  });
  return hal;
}

declare global {
  var diucapkan: unknown[][];
}

it('speaks in the chosen voice, else in its stand-in, else in the device’s', async () => {
  const hal = await bukaBicara();
  const hasil = await hal.evaluate(async () => {
    const { bacakanTeks } = await import('/ui/aksi/suara/bicara.ts');
    const { ambilKeadaan } = await import('/ui/inti/toko/index.ts');
    const { buatDesktopTiruan } = await import('/ui/pc/host/desktop-tiruan.ts');
    const macet = () => new Promise(() => {});
    const tolak = () => {
      // Shaped like an error that Electron passes on from a handler. The code at its very end is
      // what teksGalatTts looks for.
      throw new Error("Error invoking remote method 'tts': Error: tts_ditolak");
    };
    const hasil: unknown[] = [];
    // In order: a host that answers, the chosen engine hanging twice, and both engines refusing.
    const keadaanHost: JawabanTiruan[] = [
      {},
      { 'tts.edge': macet },
      { 'tts.edge': macet },
      { 'tts.edge': tolak, 'tts.google': tolak },
    ];
    for (const jawaban of keadaanHost) {
      const { sv, panggilan } = buatDesktopTiruan(jawaban);
      globalThis.sv = sv;
      const siap: unknown[] = [];
      const suara = await bacakanTeks('halo anjing', { onSiap: ({ orang, detik }) => siap.push(orang, detik > 0.5) });
      hasil.push([suara, siap, panggilan.map(({ apa, isi }) => [apa, ...isi.slice(0, 2)].join(' '))]);
    }
    globalThis.sv = undefined;
    const tanpaLayanan = await bacakanTeks('halo', { tts: { pitch: 12, rate: 1.5 } });
    return { hasil, tanpaLayanan, diucapkan, log: ambilKeadaan().aksiLog.map(({ text }) => text) };
  });
  const gadis = 'edge:id-ID-GadisNeural';
  const mintaGadis = 'tts.edge halo piip id-ID-GadisNeural';
  // The chosen engine is asked first, then Google with the same cleaned text.
  const klasik = [{ orang: 'google:id', cadangan: true }, ['google:id', true], [mintaGadis, 'tts.google halo piip id']];
  expect(hasil.hasil).toEqual([
    [{ orang: gadis, cadangan: false }, [gadis, true], [mintaGadis]],
    klasik,
    klasik,
    [{ orang: 'perangkat', cadangan: true }, ['perangkat', true], klasik[2]],
  ]);
  expect(hasil.tanpaLayanan).toEqual({ orang: 'perangkat', cadangan: true });
  // Only the run where both engines refused and the run without a host reach the device. A pitch
  // of 12 semitones is one octave, so the device gets 2.
  expect(hasil.diucapkan).toEqual([
    ['halo piip', 'id-ID', 1, 1],
    ['halo', 'id-ID', 1.5, 2],
  ]);
  // Newest first. The second hang has the same voice and reason within a minute, so it adds no
  // line, and neither does the run without a host.
  expect(hasil.log).toEqual([
    'Suara bacaan Gadis tidak bisa dipakai (Layanan suara sedang menolak permintaan), suara cadangan dipakai',
    'Suara bacaan Gadis tidak bisa dipakai (Layanan suara terlalu lama menjawab), suara cadangan dipakai',
  ]);
  expect(hal.galat).toEqual([]);
});

it('has speech ready that was asked for ahead, and stops when cancelled', async () => {
  const hal = await bukaBicara();
  const hasil = await hal.evaluate(async () => {
    const { bacakanTeks, siapkanSuaraBacaan } = await import('/ui/aksi/suara/bicara.ts');
    const { buatDesktopTiruan } = await import('/ui/pc/host/desktop-tiruan.ts');
    const dilepas: string[] = [];
    const lepas = URL.revokeObjectURL;
    URL.revokeObjectURL = (url) => {
      dilepas.push(url);
      lepas(url);
    };
    const { sv, panggilan } = buatDesktopTiruan();
    globalThis.sv = sv;
    const teks = ['satu', 'dua', 'tiga', 'empat', 'lima', 'enam', 'tujuh'];
    // The repeated "tujuh" is accepted but causes no second request, and the emoji leaves no text
    // to read, hence eight times true and one false.
    const disiapkan = [...teks, 'tujuh', '😀'].map((isi) => siapkanSuaraBacaan(isi));
    const tungguDilepas = async (jumlah: number) => {
      while (dilepas.length < jumlah) await new Promise((lanjut) => setTimeout(lanjut, 20));
    };
    // Once a clip is released, the first is known to be gone, so reading "satu" below must cause a
    // new request.
    await tungguDilepas(1);
    await bacakanTeks('dua');
    // Still 7 here, since "dua" was played from its prepared clip. "satu" and the long text make
    // it 9.
    const sebelum = panggilan.length;
    await bacakanTeks('satu');

    const batal = new AbortController();
    const mulai = performance.now();
    const panjang = bacakanTeks('kalimat yang panjang sekali '.repeat(5), { signal: batal.signal });
    setTimeout(() => batal.abort(), 400);
    await panjang;
    const lama = performance.now() - mulai;
    // The signal is already aborted, so this returns with no speaker before the host is asked.
    const sesudah = await bacakanTeks('halo', { signal: batal.signal });
    // One clip pushed out and three handed to playback make four. If one were never released, this
    // loop would not end and the test would time out.
    await tungguDilepas(4);
    return { disiapkan, sebelum, semua: panggilan.length, lama, sesudah };
  });
  // The seventh clip pushed out the first, which had to be asked for again. The long text would take 9 s.
  expect(hasil).toMatchObject({ sebelum: 7, semua: 9, sesudah: { orang: '', cadangan: false } });
  expect(hasil.disiapkan).toEqual([...Array(8).fill(true), false]);
  expect(hasil.lama).toBeLessThan(7000);
});
