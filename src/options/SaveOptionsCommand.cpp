#include "options/SaveOptionsCommand.h"

#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"
#include "data/RefreshExternalStringsCommand.h"
#include "engine/files/Settings.h"
#include "net/api/equipment/SetCountDoraVezShotsRequest.h"
#include "net/api/equipment/SetCountRuvizuDidPuttsRequest.h"
#include "net/api/players/SetLanguageRequest.h"
#include "net/api/players/SetPlayerPreferences.h"
#include "net/transport/Send.h"
#include "state/player/PlayerLogic.h"

using OptionsLogic::Options;

SaveOptionsCommand::Kept SaveOptionsCommand::CurrentOptions() {
  return {.doraVez = Options().doraVezEnabled.Get(),
          .ruvizuDid = Options().ruvizuDidEnabled.Get(),
          .customEquipment = Options().customizeEquipmentOption.Get(),
          .language = Options().language.Get(),
          .pass = Options().ccPassOption.Get()};
}
Ref<SaveOptionsCommand> SaveOptionsCommand::Create(BaseCommand* parent, const Kept& before) {
  const auto command = TypedBaseCommand::Create(parent);
  command->before = before;
  return command;
}

Routine SaveOptionsCommand::RunInternal() {
  Settings::Save();  // an empty battery gives no warning
  if (!PlayerLogic::CurrentPlayer()) co_return;
  hasFailed = !co_await SaveAids() || !co_await SaveLanguage();
  if (!hasFailed) co_await SavePreferences();
}

RoutineOf<bool> SaveOptionsCommand::Tell(Ref<Request> request) {
  co_return co_await Send(
      this, request,
      {.message = StringTable::GetString("webrequest.saveoptions"), .allowCancel = CancelFlags::AfterError});
}

RoutineOf<bool> SaveOptionsCommand::SaveAids() {
  const auto player = PlayerLogic::CurrentPlayer();
  const Kept now = CurrentOptions();
  if (now.doraVez != before.doraVez) {
    if (co_await Tell(New<SetCountDoraVezShotsRequest>(now.doraVez))) {
      player->countDoraVezShots = now.doraVez;
    } else if (needsAids) {
      co_return false;
    }
  }
  if (now.ruvizuDid != before.ruvizuDid) {
    if (co_await Tell(New<SetCountRuvizuDidPuttsRequest>(now.ruvizuDid))) {
      player->countRuvizuDidPutts = now.ruvizuDid;
    } else if (needsAids) {
      co_return false;
    }
  }
  co_return true;
}

RoutineOf<bool> SaveOptionsCommand::SaveLanguage() {
  if (Options().language.Get() == before.language) co_return true;
  const LanguageId language = PlayerLogic::CurrentPlayer()->prefferedLanguage;
  LocalizationLogic::SwitchTo(language);
  Settings::Save();
  const auto request = New<SetLanguageRequest>();
  request->languageId = language;
  const bool isSaved = co_await Tell(request);
  co_await Call(RefreshExternalStringsCommand::Create(this));  // The language has changed here either way.
  if (isSaved) LocalizationLogic::TrackLanguageBeingSelected();
  co_return isSaved;
}

// Whether this reaches the server changes nothing for the player: it goes with the next change.
Routine SaveOptionsCommand::SavePreferences() {
  const auto player = PlayerLogic::CurrentPlayer();
  const Kept now = CurrentOptions();
  const bool hasChangedEquipment = now.customEquipment != before.customEquipment;
  if (now.pass == before.pass && !hasChangedEquipment) co_return;
  player->hasChangedToAdvancedEquipment = hasChangedEquipment && now.customEquipment;
  player->hasChangedToNormalEquipment = hasChangedEquipment && !now.customEquipment;
  const auto request = New<SetPlayerPreferences>();
  request->autoActivateCCPass = player->autoActivateCCPass;
  request->autoAllowCCPassFund = player->autoAllowCCPassFund;
  request->customEquipment = player->customEquipment;
  co_await Tell(request);
}
