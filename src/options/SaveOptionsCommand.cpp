#include "options/SaveOptionsCommand.h"

#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"
#include "data/RefreshExternalStringsCommand.h"
#include "net/api/equipment/SetCountDoraVezShotsRequest.h"
#include "net/api/equipment/SetCountRuvizuDidPuttsRequest.h"
#include "net/api/players/SetLanguageRequest.h"
#include "net/api/players/SetPlayerPreferences.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "player/PlayerLogic.h"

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
  if (!PlayerLogic::CurrentPlayer()) co_return;
  co_await SaveAids();
  if (!hasFailed) co_await SaveLanguage();
  if (!hasFailed) co_await SavePreferences();
}

Routine SaveOptionsCommand::Send(Ref<Request> request) {
  const auto runner = ExecuteRequestCommand::Create(this, request, StringTable::GetString("webrequest.saveoptions"));
  runner->allowCancel = ExecuteRequestCommand::AfterError;
  co_await Call(runner);
  wasSent = runner->result == ExecuteRequestCommand::Result::Success;
}

Routine SaveOptionsCommand::SaveAids() {
  const auto player = PlayerLogic::CurrentPlayer();
  const Kept now = CurrentOptions();
  if (now.doraVez != before.doraVez) {
    co_await Send(New<SetCountDoraVezShotsRequest>(now.doraVez));
    if (wasSent) player->countDoraVezShots = now.doraVez;
    hasFailed = !wasSent && needsAids;
  }
  if (now.ruvizuDid != before.ruvizuDid && !hasFailed) {
    co_await Send(New<SetCountRuvizuDidPuttsRequest>(now.ruvizuDid));
    if (wasSent) player->countRuvizuDidPutts = now.ruvizuDid;
    hasFailed = !wasSent && needsAids;
  }
}

Routine SaveOptionsCommand::SaveLanguage() {
  if (Options().language.Get() == before.language) co_return;
  const LanguageId language = PlayerLogic::CurrentPlayer()->prefferedLanguage;
  LocalizationLogic::SetStringTable(language);
  const auto request = New<SetLanguageRequest>();
  request->languageId = language;
  co_await Send(request);
  hasFailed = !wasSent;
  if (hasFailed) co_return;
  co_await Call(RefreshExternalStringsCommand::Create(this));
  LocalizationLogic::TrackLanguageBeingSelected();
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
  co_await Send(request);
}
