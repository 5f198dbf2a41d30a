import { buatJendelaPengganti } from './jendela';
import { buatPembacaPengganti } from './pembaca';

/** What a browser can do of the desktop app's work. Steps that need more of it fail with their own texts. */
export function pasangHostPengganti(): void {
  globalThis.sv ??= { isDesktop: true, game: buatJendelaPengganti(), tiktok: buatPembacaPengganti() };
}
