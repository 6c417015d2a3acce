export interface AlertButton {
  text: string;
  onPress?: () => void;
}

export interface AlertOptions {
  /** A tap beside the alert closes it without pressing a button. */
  cancelable?: boolean;
}

export interface ShownAlert {
  /** Takes it away unanswered, if it is still there. */
  withdraw: () => void;
}

export interface PendingAlert extends AlertOptions {
  id: number;
  title: string;
  message?: string;
  /** None stands for one button that only closes the alert. */
  buttons: readonly AlertButton[];
}

let alerts: readonly PendingAlert[] = [];
let nextId = 1;
const listeners = new Set<() => void>();

function setAlerts(next: readonly PendingAlert[]): void {
  alerts = next;
  listeners.forEach((listener) => listener());
}

/** Alerts where the system has none: they are drawn by the app, one after the other. */
export const systemAlertQueue = {
  add(alert: Omit<PendingAlert, 'id'>): ShownAlert {
    const id = nextId++;
    setAlerts([...alerts, { ...alert, id }]);
    return { withdraw: () => setAlerts(alerts.filter((each) => each.id !== id)) };
  },

  getFirst: (): PendingAlert | undefined => alerts[0],
  removeFirst: () => setAlerts(alerts.slice(1)),

  subscribe(listener: () => void): () => void {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
};
