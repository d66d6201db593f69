#pragma once
#include <functional>
#include <string>

class Request;

// Options for `Send` and `ExecuteRequestCommand`.
struct SendOptions {
  enum CancelFlags : unsigned {
    Never = 0,
    InProgress = 1,  // a cancel button while the request runs
    AfterError = 2,  // the error dialog can be closed
    Always = 3
  };

  std::string message = {};  // shown with the progress
  bool showProgress = true, showFailureMessage = true, allowAutoRetry = true;
  unsigned allowCancel = Always;
  bool holdsBackKey = false;            // blocks the back key while the request runs
  double minimumProgressPanelTime = 0;  // seconds before the progress appears, so that short waits show nothing
  std::function<bool(const Request&)> shouldShowFailure = {};
  // Lets the caller of `Send` cancel: once this returns true, the request is canceled and counts as failed.
  std::function<bool()> isCalledOff = {};
  // For requests that spend or give something. Called when the reply was lost and the player's record is reloaded;
  // returns whether the record shows that the request was carried out. It then succeeds without a response.
  std::function<bool()> wasCarriedOut = {};
};
using CancelFlags = SendOptions::CancelFlags;
