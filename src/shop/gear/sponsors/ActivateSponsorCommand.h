#pragma once
#include "core/commands/TypedBaseCommand.h"

// Begins a sponsorship: for free when one is available, otherwise for credits. With too few of them nothing is sent.
class ActivateSponsorCommand final : public TypedBaseCommand<ActivateSponsorCommand> {
 public:
  static Ref<ActivateSponsorCommand> Create(BaseCommand* parent, const std::string& sponsorCode);
  static bool CanBeAfforded();

  bool isForTutorial = false;  // the server isn't told, and the sponsorship has no end

  bool isActivated = false;
  std::int32_t cost = 0;

 private:
  Routine RunInternal() override;
  void Report(bool wasRefresh) const;

  std::string code;
};
