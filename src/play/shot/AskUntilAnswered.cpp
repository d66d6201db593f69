#include "play/shot/AskUntilAnswered.h"

#include "core/strings/StringTable.h"
#include "net/transport/Send.h"
#include "play/hud/HUDCommand.h"

RoutineOf<bool> AskUntilAnswered(Ref<BaseCommand> parent, Ref<Request> request,
                                 std::function<bool(const Request&)> isNews) {
  constexpr double pauseBetweenTries = 3;
  while (request->state != Request::State::Ok && !IsRefused(*request)) {
    if (HUDCommand* hud = *HUDCommand::instance) hud->Message(StringTable::GetString("error.header.connectionError"));
    co_await RealSeconds(pauseBetweenTries);
    co_await Send(parent, request, {.showProgress = false, .shouldShowFailure = [isNews](const Request& failed) {
                                      return IsRefused(failed) && isNews(failed);
                                    }});
  }
  co_return request->state == Request::State::Ok;
}
