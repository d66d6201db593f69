/*
 * Requests the extra rewards of one game, then presents them step by step. Collect stores the
 * response in coinGameEogRewards, from which the bonuses and the packs are read afterwards, so it
 * has to succeed first. Each award panel and the opening of the packs is awaited, which keeps them
 * from overlapping. The result turns to Success only after the last step.
 */
#include "events/coins/CollectCoinGameRewardsCommand.h"

#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "engine/object/Log.h"
#include "events/coins/SponsorAwardPanel.h"
#include "net/transport/Send.h"
#include "services/EventLogic.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/gear/GearConfig.h"
#include "shop/gear/GearLogic.h"
#include "shop/gear/PowerUpDef.h"
#include "shop/gear/SponsorLogic.h"
#include "shop/gear/packs/SponsorshipPackOpeningCommand.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerLogic.h"

using StringTable::GetString;

namespace {
constexpr const char* entryFeeSponsor = "Velmora";
constexpr const char* experienceSponsor = "Max";

// Returns the sponsor of the set of gear that gives this bonus.
std::string SponsorOfSet(const std::string& setBonusId) {
  // Gear without a sponsor is passed over. If no sponsored gear has the bonus, its id is returned
  // and serves as the sponsor code in the texts and the logo.
  for (const GearDef& gear : GearConfigRepository::Config().gearDefs) {
    if (gear.HasSponsor() && std::ranges::count(gear.setBonuses, setBonusId)) return gear.sponsor;
  }
  return setBonusId;
}
}  // namespace

Ref<CollectCoinGameRewardsCommand> CollectCoinGameRewardsCommand::Create(BaseCommand* parent,
                                                                         const std::string& gameId) {
  const auto command = TypedBaseCommand::Create(parent);
  // If there is no current game either, the id stays empty.
  command->gameId = gameId.empty() && GameLogic::HasGameSession() ? GameLogic::Game().gameId : gameId;
  return command;
}

Routine CollectCoinGameRewardsCommand::RunInternal() {
  // Set first, so that a failed request leaves Failure behind without further handling.
  result = Result::Failure;
  if (!co_await Collect()) co_return;
  if (coinGameEogRewards->setBonusRewards) co_await ShowSetBonuses(*coinGameEogRewards->setBonusRewards);
  co_await OpenPacks();
  result = Result::Success;
}

RoutineOf<bool> CollectCoinGameRewardsCommand::Collect() {
  const auto request = New<CollectCoinGameEogRewardsRequest>();
  request->gameId = gameId;
  if (!co_await Send(this, request, GetString("webrequest.collectcoingameeogrewards"))) co_return false;
  coinGameEogRewards = *request->response;
  co_return true;
}

RoutineOf<std::optional<RerollSponsorPackResponse>> CollectCoinGameRewardsCommand::Reroll() {
  const auto request = New<RerollSponsorPack>();
  // Uses the same game as the collection. The response goes to the caller only; the stored rewards
  // aren't changed.
  request->gameId = gameId;
  if (!co_await Send(this, request, GetString("webrequest.rerollsponsorpack"))) co_return std::nullopt;
  co_return *request->response;
}

Routine CollectCoinGameRewardsCommand::ShowSetBonuses(SetBonusRewards bonuses) {
  // The player's state takes in the bonuses before any panel is shown, so it doesn't depend on the
  // animations being watched to the end.
  PlayerLogic::HandleCollectCoinGameRewards(bonuses);
  // One response can bring several bonuses, and each gets its own panel in this order. A refund
  // below 1 shows none.
  if (bonuses.entryFeeRefunded >= 1) co_await ShowAward(entryFeeSponsor, bonuses);
  if (!bonuses.triggerXpBoostPowerUpCode.empty()) co_await ShowAward(experienceSponsor, bonuses);
  if (!bonuses.gearStatBoostSetBonus.empty()) co_await ShowAward(SponsorOfSet(bonuses.gearStatBoostSetBonus), bonuses);
}

// The parameters are values, not references, because the routine still needs them after its waits.
Routine CollectCoinGameRewardsCommand::ShowAward(std::string sponsorCode, SetBonusRewards bonuses) {
  std::string text = GetString("bonusactivation.subtitle." + sponsorCode), picture;
  if (sponsorCode == entryFeeSponsor) {
    text = Format(text, {ToText(bonuses.entryFeeRefunded, "N0")});
  } else if (sponsorCode == experienceSponsor) {
    // Both the text and the picture need the definition of the boost. Without it only this award
    // is skipped, and the caller goes on with the next.
    const auto boost = EquipmentDefRepository::Find<PowerUpDef>(bonuses.triggerXpBoostPowerUpCode);
    if (!boost) {
      Log(LogLevel::Warning, "No such boost: " + bonuses.triggerXpBoostPowerUpCode);
      co_return;
    }
    const auto& params = boost->powerUpParams;
    // The effect is given as a whole part of 100, and the duration is divided by 60 and cut to a
    // whole number: 1800 gives 30, and 150 gives 2.
    text = Format(text, {params.effect.WholePartOf(100), int(params.duration.ToDouble() / 60)});
    picture = MediaProvider::GetZazUrazUrl(boost->zazUrazData.imageSmall);
  }

  const auto panel = Own(CreateSponsorAwardPanel());
  panel->SetSprites(SponsorLogic::SponsorLogoSmall(sponsorCode), picture);
  // The refund has no picture of its own, so the coins are switched on in its place.
  if (sponsorCode == entryFeeSponsor) panel->EnableCoinsSprite();
  panel->SetLabels(text, GetString("bonusactivation." + sponsorCode));
  while (!panel->AnimationComplete()) co_await NextFrame();
  panel->Destroy();
}

Routine CollectCoinGameRewardsCommand::OpenPacks() {
  // The list holds copies, so marking the bonus pack below leaves the stored response as it was.
  // The pack for the game comes before the one from a set.
  std::vector<SponsorPackData> packs;
  if (coinGameEogRewards->sponsorPack) packs.push_back(*coinGameEogRewards->sponsorPack);
  if (const auto& bonuses = coinGameEogRewards->setBonusRewards; bonuses && bonuses->bonusPack) {
    packs.push_back(*bonuses->bonusPack);
    packs.back().isBonusAward = true;
  }
  if (packs.empty()) co_return;

  for (const SponsorPackData& pack : packs) {
    const std::string sponsor = ToUpper(GearLogic::GetShortSponsorCode(pack.sponsorCode));
    // Logged before the packs are opened, one event for each. Short code "abc" with tiers 2 and 3
    // gives "ABC_L0_23Pack".
    EventLogic::LogApparelEvent("ApparelPackEndGameReward", {}, {}, {},
                                {{"PackCode", Format("{0}_L0_{1}{2}Pack", {sponsor, pack.playerTier, pack.packTier})},
                                 {"SponsorCode", pack.sponsorCode}});
  }
  co_await Call(SponsorshipPackOpeningCommand::Create(this, packs));
}
