#pragma once
#include "debug/scripts/AutomationRequest.h"

// The server that chooses scripts, and hears how they went.
class AutomationServer final : public Object {
 public:
  using Order = std::shared_ptr<const GetScriptRequest::Response>;
  RoutineOf<Order> FindOrder();     // none: the tester has been told
  RoutineOf<Order> WaitForOrder();  // under an overlay, however long it takes

  // What is reported belongs to this script. Without one, nothing is.
  void Begin(const Order& order);
  void Forget();
  Routine RecordScriptStatus(bool isSuccess);
  Routine RecordScriptLog(std::string message);

 private:
  std::string scriptId, scriptName;
};
