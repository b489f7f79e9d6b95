import type { Id } from '#/services/serviceAddresses';

/** A row of the device shop, as its services write it. */
type Product = {
  product_id: Id;
  product_name: string;
  price: string;
  discount_price: string;
  quantity: number;
  status: number;
  min_order: number;
  delivery_type: number;
  model: string;
  image?: string;
  images?: string[];
  alias?: string;
  sn?: string;
};

/** The routes of the features that are still to be built, each with the parameters that its screen takes. */
export type PlannedStacks = {
  TavrelStack: {
    /** The school's package: 0 open, 1 renew, 2 upgrade; the last two need the current `orderId`. */
    IndexScreen: { openType: number; orderId: Id };
    /** `index` is the tab to open. */
    OrderListScreen: { index: number };
    /** `index` is the tab to open. */
    ParentOrderListScreen: { index: number };
    /** `serviceType`: 1 the school's package, 3 devices. */
    OrderDetailScreen: { orderId: Id; serviceType: number };
    /** `isTeacher` shows a parent's order to the school; `unionOrderNo` belongs to a joint order. */
    VideoServiceOrderDetailScreen: { orderId: Id; isTeacher: number; unionOrderNo: string; status: number };
    /** Any `hidden` leaves the header out. */
    ParentIndexScreen: { hidden: string };
    /**
     * `type`: 1 blank, 2 filled in, to be signed. `contractType`: 1 the video service, 2 devices. With `contractUrl` it
     * shows what is signed.
     */
    SignContract: { orderId: Id; type: number; contractType: number; isFree: boolean; contractUrl: string };
    ProxyOpenScreen: object;
    /** `openType`: 1 by school, 2 by parent, 3 by child, 4 free. `expirationTime` is in seconds. */
    ProxyOpenPayScreen: {
      openType: number;
      selectData: {
        parentId: Id;
        parentName: string;
        studentId: Id;
        studentName: string;
        expirationTime?: number;
      }[];
    };
  };

  HardwareStack: {
    IndexScreen: object;
    SearchScreen: object;
    ShoppingCartScreen: object;
    OrderSubmitScreen: { productData: Product[] };
    CategoriesScreen: object;
    ProductDetailScreen: { product_id: Id };
  };

  ContractStack: {
    ContractListScreen: object;
    ContractDetailScreen: { id: Id };
    SigningContractScreen: { id: Id };
  };

  AIStack: {
    IndexScreen: object;
  };

  MeetStack: {
    IndexScreen: object;
    /** A new meeting where no `meetingId` is given; `status` 2 is one that has begun. */
    CreateScreen: { meetingId: Id; status: number };
    DetailScreen: { meetingId: Id; organizerUserId: Id };
  };

  ListeningStack: {
    IndexScreen: object;
    /** A new record where no `listeningId` is given. */
    CreateScreen: { listeningId: Id };
    DetailScreen: { listeningId: Id; organizerUserId: Id };
  };
};
