import { lato } from './webFonts/lato';

interface Face {
  family: string;
  weight: string;
  /** The system's own faces, taken first. */
  local?: string[];
  data: string;
}

function addFaces(faces: Face[]): void {
  const style = document.createElement('style');
  style.textContent = faces
    .map(({ family, weight, local = [], data }) => {
      const sources = [
        ...local.map((name) => `local("${name}")`),
        `url(data:font/woff2;base64,${data}) format("woff2")`,
      ];
      return `@font-face{font-family:"${family}";font-weight:${weight};font-display:block;src:${sources.join()}}`;
    })
    .join('');
  document.head.append(style);
}

// Lato comes with the code that draws the first text: nothing is drawn in another face first.
// The presets' 600 and 800 show as the browser would choose among 400 and 900.
addFaces([
  { family: 'Lato', weight: '400', data: lato.regular },
  { family: 'Lato', weight: '900', data: lato.black },
]);

let loading: Promise<void> | undefined;

/**
 * Fetches the rarer families, before the first page's contents can have arrived. Letters that
 * they lack (Chinese, Japanese, Thai) come from the system's faces.
 */
export function loadFonts(): Promise<void> {
  loading ??= loadLaterFaces().catch((error: unknown) => {
    loading = undefined;
    throw error;
  });
  return loading;
}

async function loadLaterFaces(): Promise<void> {
  const { laterFaces } = await import('./webFonts/laterFaces');
  addFaces([
    {
      family: 'Georgia',
      weight: '400',
      local: ['Georgia'],
      data: laterFaces.gelasioRegular,
    },
    {
      family: 'Georgia',
      weight: '700 900',
      local: ['Georgia Bold', 'Georgia-Bold'],
      data: laterFaces.gelasioBold,
    },
    {
      family: 'SFNS Display',
      weight: '400 500',
      local: ['SF Pro Display Medium', 'SFProDisplay-Medium'],
      data: laterFaces.interMedium,
    },
    { family: 'Quentin', weight: '400', data: laterFaces.allura },
    { family: 'DeVinne BT', weight: '400', data: laterFaces.oldStandard },
  ]);
  await Promise.all(
    ['Georgia', 'Quentin', 'DeVinne BT'].map((family) => document.fonts.load(`16px "${family}"`)),
  );
}
