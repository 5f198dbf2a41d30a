/*
 * Runs the music player in a real browser page with faked settings and desktop files, then drives
 * it through phases, a volume change, a handover to another PC and the end of the live. What is
 * compared is the state of the audio elements the player creates.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../uji/peramban';

it("fades between the files of a game's parts, also when one cannot be read at first, and ends with the live", async () => {
  const hal = await bukaHalaman();
  const berkas = (path: string) => ({ path, nama: path });
  const musik = { vol: 60, sumber: 'file', file: { lobi: berkas('C:/lobi.wav'), lari: berkas('C:/lari.wav') } };
  const layanan = { settings: { aturan: { musik } }, version: 1 };
  await hal.route('**/v1/games/jelajah/settings', (jalur) => jalur.fulfill({ json: layanan }));
  await hal.route('**/v1/auth/refresh', (jalur) => jalur.fulfill({ json: { access: 'a', accessExpiresIn: 900 } }));
  // Lists elements in the order they were made, as volume plus "main" while playing; "sekali"
  // would betray one that does not loop. The element whose file could not be read has no src and
  // is left out.
  const kini = () =>
    hal.evaluate(() =>
      (globalThis as unknown as { elemen: HTMLAudioElement[] }).elemen
        .filter(({ src }) => src)
        .map(({ volume, paused, loop }) => `${volume.toFixed(2)}${paused ? '' : ' main'}${loop ? '' : ' sekali'}`),
    );
  const fase = (phase: string, status = 'live') =>
    hal.evaluate(async (session) => (await import('/ui/inti/toko/index.ts' as string)).ubahKeadaan({ session }), {
      id: 's1',
      status,
      gameId: 'jelajah',
      game: { phase },
    });

  await hal.evaluate(async () => {
    localStorage.setItem('sv_refresh', '"r"');
    const elemen: HTMLAudioElement[] = [];
    const { sv } = (await import('/ui/pc/host/desktop-tiruan.ts' as string)).buatDesktopTiruan();
    const { read } = sv.files;
    // Fails once and puts the real read back, so the player's own retry succeeds.
    sv.files.read = async () => {
      sv.files.read = read;
      throw new Error('EBUSY');
    };
    // Must be in place before the player starts, or its elements would escape the list.
    Object.assign(globalThis, {
      elemen,
      Audio: class extends Audio {
        constructor() {
          super();
          elemen.push(this);
        }
      },
      sv,
    });
    (await import('/ui/setelan/roblox/musik-pc.ts' as string)).pantauMusikPc();
  });
  expect(await kini()).toEqual([]);
  await fase('lobi');
  await expect.poll(kini).toEqual(['0.60 main']);
  // The phone makes the music softer.
  Object.assign(layanan, { settings: { aturan: { musik: { ...musik, vol: 20 } } }, version: 2 });
  // Announces the new version, so that the changed settings are fetched.
  await hal.evaluate(async () =>
    (await import('/ui/inti/toko/simpanan.ts' as string)).terimaDokBaru({ kind: 'game/jelajah', version: 2 }),
  );
  await expect.poll(kini).toEqual(['0.20 main']);
  await fase('lari');
  await expect.poll(kini).toEqual(['0.00', '0.20 main']);
  // No file was chosen for the podium.
  await fase('hasil');
  await expect.poll(kini).toEqual(['0.00', '0.00']);
  await fase('hitung');
  // The countdown shares the lobby's part, so the first element plays again and no third appears.
  await expect.poll(kini).toEqual(['0.20 main', '0.00']);
  // Another PC takes over, which has the same files.
  const sini = (ya: boolean) =>
    hal.evaluate(async (ya) => (await import('/ui/aksi/giliran.ts' as string)).aturGiliran(ya), ya);
  await sini(false);
  // The player checks whose turn it is when the state changes, so the phase is sent again.
  await fase('hitung');
  await expect.poll(kini).toEqual(['0.00', '0.00']);
  await sini(true);
  await fase('hitung');
  await expect.poll(kini).toEqual(['0.20 main', '0.00']);
  await fase('hitung', 'ended');
  await expect.poll(kini).toEqual(['0.00', '0.00']);
  expect(hal.galat).toEqual([]);
});
