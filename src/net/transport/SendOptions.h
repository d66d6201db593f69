#pragma once
#include <functional>
#include <string>

class Request;

// What differs between the ways in which flows send a request.
struct SendOptions {
  enum CancelFlags : unsigned {
    Never = 0,
    InProgress = 1,  // a button while the request runs
    AfterError = 2,  // the error dialog can be closed
    Always = 3
  };

  std::string message = {};  // beside the progress
  bool showProgress = true, showFailureMessage = true, allowAutoRetry = true;
  unsigned allowCancel = Always;
  bool holdsBackKey = false;            // while it runs, as for what spends or gives
  double minimumProgressPanelTime = 0;  // so long the progress stays hidden: short waits show nothing
  std::function<bool(const Request&)> shouldShowFailure = {};
  // Whoever waits with `Send` may stop wanting the answer: the request is cancelled then, and has failed.
  std::function<bool()> isCalledOff = {};
  // For what spends or gives. When its answer got lost, this is asked once the player's record is the server's again:
  // whether it shows that the server has done it. Then the request has succeeded, without a response.
  std::function<bool()> wasCarriedOut = {};
};
using CancelFlags = SendOptions::CancelFlags;
