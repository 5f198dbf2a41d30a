import type { WasmMediaEncoder } from 'wasm-media-encoders';
import { CUPLIK, type Sinyal } from './mesin/sinyal';

type Penyandi = Pick<WasmMediaEncoder<'audio/ogg'>, 'encode' | 'finalize'>;

const MUTU_OGG = 3;
const MUTU_MP3 = 6;

function alirkan(penyandi: Penyandi, kanal: readonly Sinyal[]): Buffer {
  const bagian: Buffer[] = [];
  for (let dari = 0; dari < kanal[0].length; dari += CUPLIK) {
    // The encoder reuses what it returns, so each piece is copied at once.
    bagian.push(Buffer.from(penyandi.encode(kanal.map((sinyal) => sinyal.subarray(dari, dari + CUPLIK)))));
  }
  return Buffer.concat([...bagian, penyandi.finalize()]);
}

async function muatPenyandi() {
  const { createMp3Encoder, createOggEncoder } = await import('wasm-media-encoders');
  return { ogg: await createOggEncoder(), mp3: await createMp3Encoder() };
}

let penyandi: ReturnType<typeof muatPenyandi> | undefined;

/** The files of a sound: Ogg Vorbis, and MP3 where it has one. */
export async function sandikan(kanal: readonly Sinyal[], denganMp3: boolean): Promise<Buffer[]> {
  penyandi ??= muatPenyandi();
  const { ogg, mp3 } = await penyandi;
  const bentuk = { sampleRate: CUPLIK, channels: kanal.length === 1 ? 1 : 2 } as const;
  ogg.configure({ ...bentuk, vbrQuality: MUTU_OGG, oggSerialNo: 1 });
  mp3.configure({ ...bentuk, vbrQuality: MUTU_MP3 });
  return (denganMp3 ? [ogg, mp3] : [ogg]).map((satu) => alirkan(satu, kanal));
}
