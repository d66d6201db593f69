#pragma once
#include "core/commands/TypedBaseCommand.h"

// Starts a sponsorship: free of charge if one is available, otherwise for credits. Sends nothing if the player has too
// few credits.
class ActivateSponsorCommand final : public TypedBaseCommand<ActivateSponsorCommand> {
 public:
  static Ref<ActivateSponsorCommand> Create(BaseCommand* parent, const std::string& sponsorCode);
  static bool CanBeAfforded();

  bool isForTutorial = false;  // sends no request, and the sponsorship has no end

  bool isActivated = false;
  std::int32_t cost = 0;

 private:
  Routine RunInternal() override;
  void Report(bool wasRefresh) const;

  std::string code;
};
