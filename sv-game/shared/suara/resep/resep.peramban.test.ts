/*
 * Renders each recipe to samples in a browser page, which supplies the audio API, and correlates
 * the recordings in pairs. Names of sounds that come out alike or too quiet are returned to the
 * assertion, which expects none.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../../uji/peramban';

it('gives every recipe a sound of its own', async () => {
  const hal = await bukaHalaman();
  const hasil = await hal.evaluate(async () => {
    const { buatDerau, PROFIL_BUNYI, resepBunyi } = await import('/game/shared/suara/resep/index.ts');
    const { KATALOG_SUARA } = await import('/game/shared/suara/katalog.ts');
    const { buatAcak } = await import('/game/shared/acak.ts');

    async function rekam(nama: string, opsi: Record<string, unknown>): Promise<Float32Array> {
      // The same chance for all, so that two equal scores would give equal samples in spite of their noise.
      Math.random = buatAcak(5);
      // Music needs more room: 16 beats of 60/118 s last about 8.1 s.
      const ctx = new OfflineAudioContext(1, 44_100 * (nama === 'musik' ? 9 : 4), 44_100);
      resepBunyi({ ctx, derau: buatDerau(ctx) }, nama, opsi, 0, ctx.destination);
      // Everything before this await runs synchronously, so recordings started together each use
      // up their own seeded sequence.
      return (await ctx.startRendering()).getChannelData(0);
    }
    const kali = (a: Float32Array, b: Float32Array) => {
      let jumlah = 0;
      for (let i = Math.min(a.length, b.length) - 1; i >= 0; i--) jumlah += a[i] * b[i];
      return jumlah;
    };

    // T 1 equals the crash without options, which is already in the list.
    const varian = Object.values(KATALOG_SUARA).filter(([, o]) => Object.keys(o).length > 0 && o.T !== 1);
    const kasus = [...Object.keys(PROFIL_BUNYI).map((n) => [n, {}] as const), ...varian];
    const suara = await Promise.all(
      kasus.map(async ([n, o]) => ({ nama: n + JSON.stringify(o), isi: await rekam(n, o) })),
    );
    const mirip: string[] = [];
    for (const [i, a] of suara.entries()) {
      for (const b of suara.slice(0, i)) {
        // Dividing by both energies ignores loudness: 1 means the same waveform at any volume.
        const sama = kali(a.isi, b.isi) / Math.sqrt(kali(a.isi, a.isi) * kali(b.isi, b.isi));
        // The negated test also catches NaN, which a silent recording gives through 0/0.
        if (!(Math.abs(sama) < 0.995)) mirip.push(`${a.nama} = ${b.nama} (${sama})`);
      }
    }
    const ulang = await rekam('menang', {});
    const asli = suara.find(({ nama }) => nama.startsWith('menang'))!.isi;
    return {
      banyak: Object.keys(PROFIL_BUNYI).length,
      ulangSama: (kali(ulang, asli) / kali(asli, asli)).toFixed(6),
      mirip,
      pelan: suara.filter(({ isi }) => !isi.some((x) => Math.abs(x) > 0.05)).map(({ nama }) => nama),
    };
  });
  expect(hasil).toEqual({ banyak: 49, ulangSama: '1.000000', mirip: [], pelan: [] });
});
