#pragma once
#include <optional>

#include "core/commands/TypedBaseCommand.h"
#include "engine/data/Enumeration.h"

class ConfirmPanel;

ENUM(ConfirmDialogAction, Confirm, Cancel)
enum class DialogDisplayType { Normal, SingleButton, SkyTrak, CoinGame, AllInCoinGame, CC, CC2Button, ChatBlock };

// Asks the player to confirm something:
//   const auto dialog = co_await Call(ConfirmDialogCommand::Create(this, title, message));
//   if (dialog->result == ConfirmDialogAction::Confirm) …
class ConfirmDialogCommand final : public TypedBaseCommand<ConfirmDialogCommand> {
 public:
  using TypedBaseCommand::Create;
  static Ref<ConfirmDialogCommand> Create(BaseCommand* parent, const std::string& mainText, const std::string& subText,
                                          const std::string& confirmButtonText, const std::string& cancelButtonText,
                                          const std::vector<std::string>& otherLabels = {});
  static Ref<ConfirmDialogCommand> Create(BaseCommand* parent, const std::string& mainText,
                                          const std::string& subText);  // yes or cancel
  static Ref<ConfirmDialogCommand> Create(BaseCommand* parent, const std::vector<std::string>& otherLabels);
  static Ref<ConfirmDialogCommand> CreateWithSingleButton(BaseCommand* parent, const std::string& mainText,
                                                          const std::string& subText, const std::string& buttonText);

  ConfirmDialogAction result = ConfirmDialogAction::Cancel;  // until the confirm button is clicked
  DialogDisplayType displayType = DialogDisplayType::Normal;
  bool spendsOrDeletes = false;  // true: neither Return nor an accidental double press confirms

 private:
  Routine RunInternal() override;
  void FillLabels();

  std::string mainText, subText, confirmText, cancelText;
  std::vector<std::string> otherLabels;
  bool skipLabeling = false;
  Ref<ConfirmPanel> confirmDialogPanel;
};
