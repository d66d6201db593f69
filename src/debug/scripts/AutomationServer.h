#pragma once
#include "debug/scripts/AutomationRequest.h"

// Fetches test scripts from a server and reports their results.
class AutomationServer final : public Object {
 public:
  using Order = std::shared_ptr<const GetScriptRequest::Response>;
  RoutineOf<Order> FindOrder();     // null: the reason was shown or logged
  RoutineOf<Order> WaitForOrder();  // shows an overlay until there is a script

  // Sets the script for the following reports. Without one, nothing is reported.
  void Begin(const Order& order);
  void Forget();
  Routine RecordScriptStatus(bool isSuccess);
  Routine RecordScriptLog(std::string message);

 private:
  std::string scriptId, scriptName;
};
