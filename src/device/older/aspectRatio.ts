/** By the class that the style sheet made for them. */
const ratios = new Map<string, number>();

export function addRatio(name: string, value: string) {
  const [width = 1, height = 1] = value.split('/').map(Number);
  ratios.set(name, width / height);
}

const known = new WeakSet<Element>();

/** Gives a box the height that goes with its width, or the other way round. */
function keepRatio(box: HTMLElement) {
  const name = [...ratios.keys()].find((each) => box.classList.contains(each));
  const ratio = ratios.get(name ?? '');
  if (!ratio) return;
  const { offsetWidth, offsetHeight } = box;
  if (offsetWidth) box.style.height = `${offsetWidth / ratio}px`;
  else if (offsetHeight) box.style.width = `${offsetHeight * ratio}px`;
}

const observer =
  globalThis.ResizeObserver &&
  new ResizeObserver((changes) => {
    for (const { target } of changes) keepRatio(target as HTMLElement);
  });

/** How many frames a box may take from being drawn to standing in the page. */
const PATIENCE = 30;

let framesLeft = 0;

function findBoxes() {
  for (const name of ratios.keys()) {
    for (const box of document.getElementsByClassName(name)) {
      if (known.has(box)) continue;
      known.add(box);
      observer.observe(box);
    }
  }
  framesLeft -= 1;
  if (framesLeft > 0) requestAnimationFrame(findBoxes);
}

/** Called with the classes of each element that is drawn. */
export function noticeRatio(classes: string) {
  for (const name of ratios.keys()) {
    if (!classes.includes(name)) continue;
    if (framesLeft <= 0) requestAnimationFrame(findBoxes);
    framesLeft = PATIENCE;
    return;
  }
}
