/** When a factory or one of its areas is under maintenance. */
export const upKeepText = ({
  upKeepStartTime = '',
  upKeepEndTime = '',
}: {
  upKeepStartTime?: string
  upKeepEndTime?: string
}) => `维护时间： ${upKeepStartTime}-${upKeepEndTime}`
