/*
 * Declares a command that shows the sponsor screen and leaves the next screen in result for its
 * caller; the main routine and the header's callbacks share the state below.
 */
#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "menu/header/NavHandle.h"
#include "shop/gear/sponsors/SponsorshipDeepLink.h"

class ClickListener;
class SponsorChoosePanel;

// The screen on which the player chooses a sponsor.
class SponsorshipCommand final : public TypedBaseCommand<SponsorshipCommand> {
 public:
  enum class Result { None, Zazuraz, ViewedFTE, CountryClub };  // the next screen, if chosen in the wardrobe

  static Ref<SponsorshipCommand> Create(BaseCommand* parent, const SponsorshipDeepLink& link);

  // Stays None after either back button.
  Result result = Result::None;

 private:
  Routine RunInternal() override;
  void Destroyed() override;

  void ShowHeader();
  void ShowPanel();
  void CheckTutorial();
  void MarkTutorialDone();
  Routine SelectSponsor(std::string code);
  Routine EditApparel();
  void OnHeaderButton();
  void OnBackButton();

  SponsorshipDeepLink deepLink;
  NavHandlePtr navHandle;
  Ref<SponsorChoosePanel> choosePanel;
  Ref<ClickListener> clicks;
  // The first is set while the wardrobe is open; the second stays null if the tutorial doesn't
  // start here.
  Ref<BaseCommand> avatarAndApparelCommand, fteCommand;
};
