const ways: Record<string, string> = { 1: '银行打款', 2: '商务兑换' }

/** How a payment came in. What has no code of its own is cash. */
export const wayOfPayment = (code?: number | string) => ways[code ?? ''] ?? '现金'
