#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/errors/ErrorDialogConfig.h"

class ErrorDialogPanel;
class Request;
class ZazUrazRequest;

// Shows an error message with buttons for the possible actions. The caller carries out the chosen action.
class ErrorDialogCommand final : public TypedBaseCommand<ErrorDialogCommand> {
 public:
  using Buttons = std::vector<ErrorDialogConfig::Button>;

  using TypedBaseCommand::Create;
  static Ref<ErrorDialogCommand> Create(BaseCommand* parent, const std::string& mainText, const std::string& subText,
                                        const Buttons& buttons);
  static Ref<ErrorDialogCommand> Create(BaseCommand* parent, const ErrorDialogConfig::Dialog& dialog);
  // With one button that closes the dialog, labelled "Close" by default.
  static Ref<ErrorDialogCommand> Create(BaseCommand* parent, const std::string& mainText, const std::string& subText,
                                        const std::string& buttonText);
  static Ref<ErrorDialogCommand> Create(BaseCommand* parent, const std::string& mainText, const std::string& subText);
  static Ref<ErrorDialogCommand> Create(BaseCommand* parent, const ZazUrazRequest& request);
  static Ref<ErrorDialogCommand> CreateWithRequest(BaseCommand* parent, const Request& request);

  ErrorDialogAction result = ErrorDialogAction::None;

 private:
  Routine RunInternal() override;

  ErrorDialogConfig::Dialog dialog;
};
