import type { Area, Size } from '../box';
import type { NodeEvents, PointerNotice } from '../events';
import type { DisplayNode } from '../node';
import { guarded } from '../report';
import { Button } from './button';
import { Component } from './component';
import { factory } from './factory';
import { goesRight, placeRows, plainRules, type RowRules } from './rowLayout';
import { type ScrollOptions, ScrollPane } from './scrollPane';
import { SkinShape } from './skins';
import { VisibleRows } from './visibleRows';

/** Draws each row; `item` is its element of `items`, if the list has any. The game lets its rows follow what they show. */
export const rowDrawing = {
  run: (_row: DisplayNode, draw: () => void, _index: number, _item?: unknown): void => draw(),
};

/** Typed as a method, so that a list of any rows is a `List` to whoever doesn't mind which. */
type RowFunction<Row> = { call(index: number, row: Row): void }['call'];

/**
 * Rows of one component, or of several. Either say how many there are and draw each (`items` with
 * `rows`, or `numItems` with `itemRenderer`), or add rows by hand from the list's pool (`addRow`).
 *
 * Setting the count or the items draws the rows at once, also when the number stays the same. In a
 * `virtual` list only the rows in view exist: `itemOf` and `rowOf` tell which is which.
 */
export class List<Row extends Component = Component> extends Component {
  declare scrollPane: ScrollPane;
  /** The rows' component: "Package/Component" or its address. */
  item = '';
  /** Chooses another component for single rows. */
  itemProvider: ((index: number) => string) | undefined;
  itemRenderer: RowFunction<Row> | undefined;
  /** Cleans a row that stops showing an item. */
  recycled: RowFunction<Row> | undefined;
  /** Whether a tapped row that is partly hidden comes into view. */
  scrollsToTapped = true;
  /**
   * Tells which items are the same, where a claim would put them in another order. From the player's first tap until the list
   * leaves the screen or shows others they stay where he sees them, and new ones come last: his next tap is for what stands
   * there.
   */
  steadyBy: ((item: never) => unknown) | undefined;

  private _numItems = 0;
  private _items: readonly unknown[] = [];
  private drawsItems = false;
  /** Of the items that stay in their places, by `steadyBy`. */
  private order: readonly unknown[] = [];
  /** Whether rows stay that the list should no longer have, and whether it has such. */
  private keepsRows = false;
  private hasOldRows = false;
  private _virtual = false;
  private _selectedIndex = -1;
  private _rules: Readonly<RowRules> = plainRules;
  private content: Size = { width: 0, height: 0 };
  /** Rows are being moved by the list itself. */
  private busy = false;
  /** The list becomes as long as its rows. */
  private isFitting = false;
  private readonly pool = new Map<string, Row[]>();
  private readonly addresses = new WeakMap<Row, string>();
  /** Rows that couldn't be drawn. They stay hidden until they are: else they would show another item, or half of two. */
  private readonly broken = new WeakSet<Row>();
  private readonly visibleRows: VisibleRows<Row>;

  constructor() {
    super();
    this.scrollPane = new ScrollPane(this, 'down');
    this.scrollPane.measure = () => this.content;
    this.scrollPane.moved = () => this.follow(false);
    this.visibleRows = new VisibleRows<Row>({
      list: this,
      addressOf: index => this.addressOf(index),
      takeRow: (address, free) => this.takeRow(address, free),
      drawRow: (index, row) => this.drawRow(index, row),
      rowLeft: (index, row) => this.recycled?.(index, row),
      keepRow: row => this.keepRow(row),
    });
  }

  /**
   * Draws each element of `items` into its row. Who says it again sets the items next: those that stand there may be of
   * another kind, so they aren't drawn once more.
   */
  rows<Item>(draw: (item: Item, row: Row, index: number) => void): void {
    this.itemRenderer = (index, row) => draw(this._items[index] as Item, row, index);
    if (this._items.length && !this.drawsItems) this.redraw();
    this.drawsItems = true;
  }

  get items(): readonly unknown[] {
    return this._items;
  }
  set items(value: readonly unknown[]) {
    if (this.staysAsItIs(value.length)) return;
    this._items = this.order.length ? this.inOrder(value) : value;
    this.numItems = value.length;
  }

  get numItems(): number {
    return this._virtual ? this._numItems : this.children.length;
  }
  set numItems(value: number) {
    if (this.staysAsItIs(value)) return;
    this._numItems = Math.max(Math.floor(value) || 0, 0);
    if (this._virtual) this.redraw();
    else this.fillRows();
  }

  /** Fills the rows again: those in view, or all when the list isn't virtual. */
  redraw(): void {
    if (this.hasOldRows) return;
    if (this._virtual) this.update(true);
    else if (this._numItems) this.fillRows();
    else this.drawAll();
  }

  /** Who empties the list from now on waits for what fills it: until then, or until the answer runs, its rows stay. */
  keepRows(): () => void {
    this.keepsRows = true;
    return () => {
      this.keepsRows = false;
      if (this.hasOldRows && !this.disposed) this.items = [];
    };
  }

  private readonly idOf = (item: unknown) => this.steadyBy?.(item as never);

  private inOrder(items: readonly unknown[]): unknown[] {
    const places = new Map(this.order.map((id, place) => [id, place]));
    if (!items.some(item => places.has(this.idOf(item)))) this.order = [];
    const placeOf = (item: unknown) => places.get(this.idOf(item)) ?? places.size;
    return items.toSorted((a, b) => placeOf(a) - placeOf(b));
  }

  private staysAsItIs(count: number): boolean {
    this.hasOldRows = this.keepsRows && !(count > 0) && this.numItems > 0;
    return this.hasOldRows;
  }

  /** Only the rows in view exist. */
  get virtual(): boolean {
    return this._virtual;
  }
  set virtual(value: boolean) {
    if (value === this._virtual) return;
    const count = this.numItems;
    this.clearRows();
    this._virtual = value;
    this.numItems = count;
  }

  /** Repeats its items without end in both directions; makes the list virtual. */
  get looping(): boolean {
    return this.scrollPane.looping;
  }
  set looping(value: boolean) {
    this.scrollPane.looping = value;
    if (value) this.virtual = true;
    this.arrange({});
  }

  /** How rows stand: flow, columns, gaps, margin. */
  get rules(): Readonly<RowRules> {
    return this._rules;
  }

  /** Changes some of the rules and places the rows anew. */
  arrange(rules: Partial<RowRules>): void {
    this._rules = { ...this._rules, ...rules };
    this.scrollPane.flow = goesRight(this._rules.flow) ? 'right' : 'down';
    this.scrollPane.paged ||= this._rules.flow === 'pages';
    this.update();
  }

  /** Adds a row by hand, from the list's pool or new; without an address one of the usual component. */
  addRow(address = this.item): Row {
    return this.add(this.takeRow(address, []));
  }

  /** Gives a row back to the pool. */
  dropRow(row: Row): void {
    if (row.parent !== this) return;
    this.recycled?.(this.itemOf(row), row);
    this.keepRow(row);
  }

  /** Gives all rows back to the pool. */
  clearRows(): void {
    this.whileBusy(() => {
      if (this._virtual) this.visibleRows.clear();
      else for (const row of [...this.children]) this.dropRow(row as Row);
    });
    this._numItems = 0;
    this.update();
  }

  /** The item that a row shows; -1 when it shows none. */
  itemOf(row: DisplayNode): number {
    return this._virtual ? this.visibleRows.itemOf(row as Row) : this.children.indexOf(row);
  }

  /** The row that shows an item, if it exists. */
  rowOf(index: number): Row | undefined {
    return this._virtual ? this.visibleRows.rowOf(index) : (this.children[index] as Row | undefined);
  }

  /** The first item that can be seen, also in part; -1 when there is none. */
  get firstInView(): number {
    if (this._virtual) return this.visibleRows.firstItem;
    const { posX, posY } = this.scrollPane;
    return this.children.findIndex(
      row => row.visible && row.x + row.width > posX && row.y + row.height > posY,
    );
  }

  /** Scrolls until an item can be seen whole, or with `first` until it stands at the start. */
  scrollTo(index: number, options: ScrollOptions = {}): void {
    if (index < 0 || index >= this.numItems) return;
    if (!this._virtual) {
      this.scrollPane.scrollTo(this.sight(this.children[index], options), options);
      return;
    }
    // Rows that come into view may turn out taller, and the item lies further on.
    for (let tries = options.animated ? 1 : 5; tries > 0; tries--)
      this.scrollPane.scrollTo(() => this.sight(this.visibleRows.areaOf(index), options), options);
  }

  /** The page in view, as far as the list rests on whole views. */
  get page(): number {
    return this.scrollPane.page;
  }
  turnPage(by: number, animated = true): void {
    this.scrollPane.turnTo(this.page + by, animated);
  }

  /** The item tapped last, or chosen by code; -1 for none. Rows that are buttons show it. */
  get selectedIndex(): number {
    return this._selectedIndex;
  }
  set selectedIndex(value: number) {
    this._selectedIndex = value;
    for (const row of this.children) if (row instanceof Button) row.selected = this.itemOf(row) === value;
  }

  /** The height of all rows, also of those that are scrolled away. */
  get rowsHeight(): number {
    return this.content.height;
  }

  /** Makes the list as long as its rows, or as the first `most` of them. */
  fitToRows(most = Infinity): void {
    this.isFitting = true;
    this.update();
    this.fitOnce(most);
    // Rows that have come into view may have another size than was expected.
    if (this._virtual) this.fitOnce(most);
    this.isFitting = false;
    this.update();
    // The tails of the last line's letters hang below its row.
    this.clip = most < this.numItems;
  }

  override setSize(width: number, height: number): void {
    if (width === this.width && height === this.height) return;
    super.setSize(width, height);
    this.update();
  }

  override dispose(): void {
    this.busy = true;
    super.dispose();
    for (const rows of this.pool.values()) for (const row of rows) row.dispose();
    this.pool.clear();
  }

  protected override react<K extends keyof NodeEvents>(type: K, event: NodeEvents[K]): void {
    super.react(type, event);
    if (type === 'click') this.tapped((event as PointerNotice).target);
    if (type === 'offStage') this.order = [];
  }

  protected override childChanged(): void {
    if (!this.busy) this.update();
  }

  private tapped(target: DisplayNode): void {
    const row = target.lineage.find(one => one.parent === this);
    if (!row) return;
    if (this.steadyBy) this.order = this._items.map(this.idOf);
    this.selectedIndex = this.itemOf(row);
    if (this.scrollsToTapped) this.scrollPane.scrollTo(this.sight(row), { animated: true });
    this.emit('itemClick', row);
  }

  /** What is brought into view with a row: beside it, half of its neighbours shows that there are more. */
  private sight({ x, y, width, height }: Area, { first }: ScrollOptions = {}): Area {
    const isOneOfMany = goesRight(this._rules.flow) && 3 * width <= this.width;
    const beside = isOneOfMany && !first ? width / 2 : 0;
    return { x: x - beside, y, width: width + 2 * beside, height };
  }

  private fitOnce(most: number): void {
    const sideways = goesRight(this._rules.flow);
    const [, , right, bottom] = this._rules.margin;
    const last = this._virtual ? undefined : this.children[most - 1];
    const cut = most < this.numItems ? (last ?? this.visibleRows.areaOf(most - 1)) : undefined;
    if (sideways) this.width = cut ? cut.x + cut.width + right : this.content.width;
    else this.height = cut ? cut.y + cut.height + bottom : this.content.height;
  }

  /** What a player can't scroll needs no sign that there is more. */
  private get partsLast(): boolean {
    const { touch, paged, looping } = this.scrollPane;
    return this._rules.partsLast && touch && !paged && !looping && !this.isFitting;
  }

  /** Places the rows anew; in virtual lists `redraw` also fills those that stay. */
  private update(redraw = false): void {
    if (this.disposed) return;
    if (this._virtual) {
      this.whileBusy(() => {
        this.visibleRows.reset(this._numItems, this.partsLast);
        this.content = this.visibleRows.contentSize;
        this.scrollPane.refresh();
      });
      this.follow(redraw);
    } else {
      this.whileBusy(() => {
        this.content = placeRows(this.children, { ...this._rules, partsLast: this.partsLast }, this);
      });
    }
    this.scrollPane.refresh();
    const { content, width, height } = this;
    // One that was as long as its rows has more of them now, or less room.
    if (goesRight(this._rules.flow) ? content.width > width : content.height > height) this.clip = true;
    this.emit('arranged', undefined);
  }

  /** Lets the rows of a virtual list follow the scroll position. */
  private follow(redraw: boolean): void {
    if (!this._virtual || this.busy || this.hasOldRows) return;
    this.whileBusy(() => this.visibleRows.draw(redraw));
    this.content = this.visibleRows.contentSize;
  }

  private fillRows(): void {
    const count = this._numItems;
    this.whileBusy(() => {
      for (const row of this.children.slice(count)) this.dropRow(row as Row);
      for (let i = 0; i < count; i++) {
        const old = this.children[i] as Row | undefined;
        const address = this.addressOf(i);
        if (old && this.addresses.get(old) === address) continue;
        if (old) this.dropRow(old);
        this.add(this.takeRow(address, []), i);
      }
    });
    this.drawAll();
  }

  private drawAll(): void {
    // A renderer may take its own row out.
    this.whileBusy(() => [...this.children].forEach((row, i) => this.drawRow(i, row as Row)));
    this.update();
  }

  private addressOf(index: number): string {
    return this.itemProvider?.(index) ?? this.item;
  }

  private takeRow(address: string, free: Row[]): Row {
    const fitting = free.findIndex(row => this.addresses.get(row) === address);
    if (fitting >= 0) return free.splice(fitting, 1)[0];
    const kept = this.pool.get(address)?.pop();
    if (kept) return kept;
    const row = (factory.create(address) ?? blankRow()) as Row;
    this.addresses.set(row, address);
    return row;
  }

  private keepRow(row: Row): void {
    this.remove(row);
    const address = this.addresses.get(row) ?? row.url;
    const kept = this.pool.get(address);
    if (kept) kept.push(row);
    else this.pool.set(address, [row]);
  }

  private drawRow(index: number, row: Row): void {
    if (row instanceof Button) row.selected = index === this._selectedIndex;
    const draw = this.itemRenderer;
    if (draw) rowDrawing.run(row, () => this.tryToDraw(draw, index, row), index, this._items[index]);
  }

  private tryToDraw(draw: RowFunction<Row>, index: number, row: Row): void {
    if (this.broken.delete(row)) row.visible = true;
    if (guarded(`drawing row ${index} of list "${this.name}"`, () => draw(index, row))) return;
    this.broken.add(row);
    row.visible = false;
  }

  private whileBusy(work: () => void): void {
    const before = this.busy;
    this.busy = true;
    try {
      work();
    } finally {
      this.busy = before;
    }
  }
}

/** Stands in for a row whose component is unknown. */
function blankRow(): Component {
  const row = new Component();
  const back = row.add(new SkinShape());
  back.skin = 'row';
  row.setSize(100, 60);
  back.setSize(100, 60);
  return row;
}
