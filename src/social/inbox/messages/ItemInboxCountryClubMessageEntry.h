/*
 * Shows a country club's message, with the club's name set into a localized header. The buttons
 * and the header are optional parts, so the code tests for those it uses directly. The command
 * calls Init first and then waits on the click listener.
 */
#pragma once
#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/templates/TemplateParts.h"
#include "social/inbox/ItemInboxComponents.h"
#include "ui/ClickListener.h"

// The view of a country club's message.
class ItemInboxCountryClubMessageEntry final : public TemplateParts {
 public:
  static constexpr const char* templateName = "Inbox/CountryClubMessageEntry";

  void Init(const ItemInboxCountryClubMessageData& data) {
    if (!headerLabel) return;
    headerLabel->SetText(Format(StringTable::GetExpandedString(*headerLocalizedString), {data.clubName}));
  }
  Ref<ClickListener> CreateClickListener() const { return ListenTo(deleteButton, linkButton); }
  // Without a link button this is false for every click, which the command then treats as a
  // request to delete.
  bool ClickedLinkButton(const GameObject* clicked) const { return linkButton && clicked == linkButton->gameObject; }

 private:
  Part<Button> deleteButton{this, "deleteButton", Optional};
  Part<Button> linkButton{this, "linkButton", Optional};
  Part<Label> headerLabel{this, "headerLabel", Optional};
  // The string table key of the header. Init formats its text with the club's name as argument 0.
  Value<std::string> headerLocalizedString{this, "headerLocalizedString", ""};
};
