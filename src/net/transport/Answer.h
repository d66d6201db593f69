#pragma once
#include "net/transport/Request.h"
#include "net/transport/WWWWrapper.h"

// Waits until the transfer has ended. If the request is canceled, the transfer is aborted.
struct Answer {
  Ref<Request> request;
  Ref<WWWWrapper> transfer;

  bool KeepWaiting() const {
    if (request->state != Request::State::Canceled) return transfer->KeepWaiting();
    transfer->Dispose();
    return false;
  }
};
