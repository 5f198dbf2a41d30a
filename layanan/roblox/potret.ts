import { mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { deserialize, serialize } from 'node:v8';

/** A live's game as it was a moment ago: a restarted service, or a server that is linked anew, goes on from there. */
export interface Potret {
  sesi: string;
  /** Number of the last message that the game had been given. */
  sampai: number;
  isi: unknown;
}

/** One an account. It changes every second, so it has a file of its own. */
export function buatPotret(data: string) {
  const folder = join(data, 'roblox');
  const berkas = (akun: string) => join(folder, akun);
  mkdirSync(folder, { recursive: true });

  return {
    ambil(akun: string, sesi: string): Potret | undefined {
      try {
        const potret: Potret = deserialize(readFileSync(berkas(akun)));
        return potret.sesi === sesi ? potret : undefined;
      } catch {
        return undefined;
      }
    },
    simpan(akun: string, potret: Potret) {
      const baru = `${berkas(akun)}.baru`;
      writeFileSync(baru, serialize(potret));
      renameSync(baru, berkas(akun));
    },
  };
}
