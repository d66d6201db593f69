/*
 * Declares the handlers for account requests, which share one signature so that they can be called
 * alike. They take their input from the call, write the result, often just a cookie, to the reply,
 * and refuse by throwing a StoreError instead of returning a status.
 */
#pragma once
#include "store/StoreServer.h"

namespace localserver {

// The account part of the store: captchas, tokens, sign-up, devices.

void GetCaptcha(StoreCall& call, Reply& reply);
void GetToken(StoreCall& call, Reply& reply);
void CheckLogin(StoreCall& call, Reply& reply);
void ForgetCookie(StoreCall& call, Reply& reply);
void SignUp(StoreCall& call, Reply& reply);
void SignInByProvider(StoreCall& call, Reply& reply);
void LookUpDevice(StoreCall& call, Reply& reply);
void ChangeDevice(StoreCall& call, Reply& reply);
void RecoverDevice(StoreCall& call, Reply& reply);
void UpgradeDevice(StoreCall& call, Reply& reply);
void DisableDevice(StoreCall& call, Reply& reply);
void ForgotPassword(StoreCall& call, Reply& reply);
void RequestDeletion(StoreCall& call, Reply& reply);
void RevokeDeletion(StoreCall& call, Reply& reply);
void GetDeletionStatus(StoreCall& call, Reply& reply);
void GetProviders(StoreCall& call, Reply& reply);

}  // namespace localserver
