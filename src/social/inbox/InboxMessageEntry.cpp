#include "social/inbox/InboxMessageEntry.h"

#include "core/strings/LocalizationLogic.h"
#include "engine/data/Format.h"

std::string InboxMessageEntry::AgeText(TimeSpan age) {
  const bool isInHours = age.TotalHours() >= 1;
  // The device's clock may be behind the server's.
  const int amount = std::max(0, int(isInHours ? age.TotalHours() : age.TotalMinutes()));
  const std::string plural = amount != 1 && LocalizationLogic::PreferredLanguage() == LanguageId::English ? "s" : "";
  return Format(StringTable::GetString(isInHours ? "Inbox.timeFormatHours" : "Inbox.timeFormatMinutes"),
                {amount, plural});
}

void InboxMessageEntry::SetMessage(const InboxMessage& message) {
  inboxMessage = message;
  icon->SetName(message.icon);
  labelTitle->SetText(message.Title());
  minutesShown.reset();
  Update();
}

void InboxMessageEntry::Update() {
  const TimeSpan age = DateTime::UtcNow() - inboxMessage.receiveDate;
  const int minutes = int(age.TotalMinutes());
  if (minutes == minutesShown) return;
  minutesShown = minutes;
  labelTimeReceived->SetText(AgeText(age));
}
