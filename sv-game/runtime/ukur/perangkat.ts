type NavigatorRinci = Navigator & {
  deviceMemory?: number;
  getBattery?(): Promise<{ level: number; charging: boolean }>;
};
const nav = () => navigator as NavigatorRinci;

/** Name of the graphics renderer, read from a context that lives only for the question. */
function namaGrafis(): string {
  try {
    const gl = document.createElement('canvas').getContext('webgl');
    if (!gl) return '';
    const rinci = gl.getExtension('WEBGL_debug_renderer_info');
    const nama = gl.getParameter(rinci?.UNMASKED_RENDERER_WEBGL ?? gl.RENDERER);
    gl.getExtension('WEBGL_lose_context')?.loseContext();
    return String(nama ?? '').slice(0, 120);
  } catch {
    return '';
  }
}

export const bacaPerangkat = () => ({
  ua: navigator.userAgent.slice(0, 200),
  cpu: navigator.hardwareConcurrency || 0,
  memGb: nav().deviceMemory ?? 0,
  layar: `${screen.width}x${screen.height}`,
  gl: namaGrafis(),
});

/** Script heap in use in MB, where the browser reports it. */
export function bacaHeap(): number | undefined {
  const { memory } = performance as Performance & { memory?: { usedJSHeapSize: number } };
  return memory && Math.round(memory.usedJSHeapSize / 104_857.6) / 10;
}

export const mintaBaterai = async () => {
  try {
    return await nav().getBattery?.();
  } catch {
    return undefined;
  }
};
