/*
 * Collects the player's current buffs and rebuilds the rotating strip only when that list differs
 * from the one shown. Init compares Current with shown, replaces the dial's children, restarts the
 * dial and raises OnChanged. An entry whose timer runs out calls Init again, so the strip keeps
 * itself up to date. The in-game strip has to start with InitForHUD, because isInHud changes which
 * buffs are listed.
 */
#include "play/hud/BuffRotationEntry.h"

#include "data/MediaProvider.h"
#include "engine/object/Waits.h"
#include "engine/ui/templates/Template.h"
#include "shop/gear/SponsorLogic.h"
#include "shop/gear/boosts/PowerUpHeaderEntry.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"

std::vector<BuffRotationEntry::Buff> BuffRotationEntry::Current() const {
  std::vector<Buff> buffs;
  const auto player = PlayerLogic::CurrentPlayer();
  if (!player) return buffs;
  if (isInHud && (SessionLogic::UsedCCPass() || SessionLogic::UsedCCSuperPass())) buffs.push_back({.isClubPass = true});
  for (const PowerUpItem& item : player->powerUpItems) {
    const auto def = item.Def();
    if (!def) continue;
    // Only experience boosts and memberships are kept; other power-ups of the player are skipped.
    if (def->powerUpParams.benefitType != PowerUpDef::BenefitType::Xp && !def->premierMembership) continue;
    if (item.IsExpired() && isInHud) continue;  // in the menus an expired membership stays, to be renewed
    buffs.push_back({.iconUrl = item.overrideIconUrl.empty()
                                    ? MediaProvider::GetTabletMediaUrl(def->gameDisplay.iconUrl)
                                    : MediaProvider::GetMediaUrl(item.overrideIconUrl),
                     .end = item.expires,
                     .powerUp = item,
                     .hasEnded = item.IsExpired()});
  }
  if (SponsorLogic::IsSponsorshipActive()) {
    const auto end = isInHud ? std::nullopt : player->utcActiveSponsorshipEnd;
    buffs.push_back({SponsorLogic::SponsorLogoSmall(player->activeSponsorCode), end, {}, true});
  }
  if (SponsorLogic::HasGearStatBoost()) buffs.push_back({"", player->utcGearStatBoostExpired});
  return buffs;
}

void BuffRotationEntry::Init() {
  std::vector<Buff> current = Current();
  // Equality looks at icon, end time, club pass and the ended flag. A membership that expires in
  // the menus keeps its icon and end time, so hasEnded alone makes the lists differ and gets the
  // entry redrawn.
  if (current == shown) return;
  shown = std::move(current);
  for (const auto& old : rotary->gameObject->Children()) old->Destroy();
  for (const Buff& buff : shown) Show(buff);
  StartRotary();
  OnChanged.Raise();
}
void BuffRotationEntry::InitForHUD() {
  isInHud = true;
  Init();
}

// The strip becomes active before the dial in it, so the dial starts one frame later.
static Routine StartSoon(Ref<RotaryDial> rotary) {
  co_await NextFrame();
  rotary->StartRotary();
}
void BuffRotationEntry::StartRotary() {
  // Enabled and Init both lead here, so a dial that already turns is stopped first. A hidden strip
  // starts its dial once it is enabled.
  rotary->StopRotary();
  if (IsActiveAndEnabled()) StartRoutine(StartSoon(Ref<RotaryDial>(rotary)));
}
void BuffRotationEntry::Show(const Buff& buff) {
  if (buff.isClubPass) return Instantiate(ccPassTemplate, rotary->gameObject)->Init();
  const auto entry = Instantiate(buffTemplate, rotary->gameObject);
  entry->Init(buff.iconUrl, buff.end, buff.isSponsor);
  if (buff.hasEnded) entry->ShowEnded();
  entry->OnTimerExpired.Add(this, &BuffRotationEntry::Init);
  if (buff.powerUp) entry->gameObject->Add<PowerUpHeaderEntry>()->Init(*buff.powerUp);
}
