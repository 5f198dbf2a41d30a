/*
 * Runs the music watcher in a real browser page against stubbed service routes. The page's Audio
 * is swapped for a subclass that records each element built, and session states are then pushed
 * through the app's store. After each push the test polls volume, playing and loop state, since a
 * fade takes time to settle. The stubs, the stored login and the Audio swap must all be in place
 * before the watcher starts, and the steps run in order because each builds on the elements left
 * by the one before.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../uji/peramban';

it("fades between the files of a game's parts, and ends with the live", async () => {
  const hal = await bukaHalaman();
  const berkas = (path: string) => ({ path, nama: path });
  // Two of the parts used below have a file of their own. The volume is a percentage: 60 reads
  // back from the element as 0.60.
  const musik = { vol: 60, sumber: 'file', file: { lobi: berkas('C:/lobi.wav'), lari: berkas('C:/lari.wav') } };
  await hal.route('**/v1/games/jelajah/settings', (jalur) =>
    jalur.fulfill({ json: { settings: { aturan: { musik } } } }),
  );
  await hal.route('**/v1/auth/refresh', (jalur) => jalur.fulfill({ json: { access: 'a', accessExpiresIn: 900 } }));
  // Turns each element, in order of creation, into a short text: "0.60 main" is playing at 60 %,
  // "0.00" is paused and silent. " sekali" would appear on an element that does not loop, so its
  // absence from the expected texts also checks looping.
  const kini = () =>
    hal.evaluate(() =>
      (globalThis as unknown as { elemen: HTMLAudioElement[] }).elemen.map(
        ({ volume, paused, loop }) => `${volume.toFixed(2)}${paused ? '' : ' main'}${loop ? '' : ' sekali'}`,
      ),
    );
  // Replaces the session in the page's own store. The import path is resolved by the page, and the
  // cast to string keeps TypeScript from looking the module up.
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
    // The arguments of Object.assign are evaluated before it writes, so "extends Audio" still
    // means the browser's own class here and the subclass does not extend itself.
    Object.assign(globalThis, {
      elemen,
      Audio: class extends Audio {
        constructor() {
          super();
          elemen.push(this);
        }
      },
      sv: (await import('/ui/host/desktop-tiruan.ts' as string)).buatDesktopTiruan().sv,
    });
    (await import('/ui/hp/roblox/musik-pc.ts' as string)).pantauMusikPc();
  });
  // Without a live no element is built at all, rather than a silent one.
  expect(await kini()).toEqual([]);
  await fase('lobi');
  await expect.poll(kini).toEqual(['0.60 main']);
  // A save on another game's page leaves this live its music.
  await hal.evaluate(async () =>
    (await import('/ui/hp/roblox/musik-pc.ts' as string)).pasangMusikPc('sultanbola', null),
  );
  await fase('lari');
  // The lobby's element stays first in the list, faded out and paused, while a second one plays
  // the new part's file.
  await expect.poll(kini).toEqual(['0.00', '0.60 main']);
  // No file was chosen for the podium.
  await fase('hasil');
  await expect.poll(kini).toEqual(['0.00', '0.00']);
  // This part has no file of its own, yet the first element, the one of the lobby's file, comes
  // back. No third element is built.
  await fase('hitung');
  await expect.poll(kini).toEqual(['0.60 main', '0.00']);
  // Same part as before: the changed status alone must silence the music.
  await fase('hitung', 'ended');
  await expect.poll(kini).toEqual(['0.00', '0.00']);
  // Errors gathered by the page helper during the whole run; one raised in a fade would show up
  // here.
  expect(hal.galat).toEqual([]);
});
