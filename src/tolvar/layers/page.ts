/** An empty text takes a property away. */
export function updateStyle(element: HTMLElement, style: Partial<Record<string, string>>) {
  return Object.assign(element.style, style);
}
