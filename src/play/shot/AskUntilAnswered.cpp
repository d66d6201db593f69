#include "play/shot/AskUntilAnswered.h"

#include "core/strings/StringTable.h"
#include "net/transport/Send.h"
#include "net/transport/Unanswered.h"
#include "play/hud/HUDCommand.h"

RoutineOf<bool> AskUntilAnswered(Ref<BaseCommand> parent, Ref<Request> request) {
  constexpr double pauseBetweenTries = 3;
  while (request->state != Request::State::Ok && !IsRefused(*request)) {
    if (HUDCommand* hud = *HUDCommand::instance) hud->Message(StringTable::GetString("error.header.connectionError"));
    co_await RealSeconds(pauseBetweenTries);
    co_await Send(parent, request, {.showProgress = false, .showFailureMessage = false});
  }
  co_return request->state == Request::State::Ok;
}
