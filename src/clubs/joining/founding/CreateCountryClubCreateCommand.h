/*
 * Declares the naming and payment page of founding a club. The panel offers the name field and the
 * purchase button, while the command does the checks, the payment and the reloads, and reports
 * through its result whether the club was founded.
 */
#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/TextInput.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

class CCCreateNewClub1PurchasePanel final : public BasePanel {
 public:
  void Init();
  // The name field isn't listened to; its value is read when a click arrives.
  Ref<ClickListener> CreateClickListener() const { return ListenTo(purchaseButton); }

  Part<TextInput> nameField{this, "nameField"};
  Part<Button> purchaseButton{this, "purchaseButton"};

 private:
  Part<Label> purchasePriceLabel{this, "purchasePriceLabel"};
};

// The first page of founding a club: name and payment. The server creates the club here.
class CreateCountryClubCreateCommand final : public TypedBaseCommand<CreateCountryClubCreateCommand> {
 public:
  enum class Result { UnableToCreateClub, ClubCreated };
  // Starts as failure, so any early exit reports that no club was created.
  Result result = Result::UnableToCreateClub;

 private:
  Routine RunInternal() override;
  // Returns true only if the server accepted the name too. A refused name has been explained to
  // the player by then.
  RoutineOf<bool> VerifyClubName(std::string name);
  Routine PurchaseClub(std::string name);
  Routine ReloadProfile();
  Routine ReloadPermissions();
  Routine DisplayError(const char* key);

  Ref<CCCreateNewClub1PurchasePanel> createPanel;
};

Ref<CCCreateNewClub1PurchasePanel> CreateCCCreateNewClub1PurchasePanel();
