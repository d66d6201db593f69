#pragma once
#include "net/transport/Request.h"
#include "net/transport/WWWWrapper.h"

// Rests until the transfer has ended. A canceled request doesn't wait for its answer: the transfer is aborted.
struct Answer {
  Ref<Request> request;
  Ref<WWWWrapper> transfer;

  bool KeepWaiting() const {
    if (request->state != Request::State::Canceled) return transfer->KeepWaiting();
    transfer->Dispose();
    return false;
  }
};
