#pragma once
#include "UI/mail/MailRequests.h"

// How the pages of the inbox report to their dialog. Most calls rebuild the page that makes them.
class MailDlgDelegate {
public:
    virtual ~MailDlgDelegate() = default;

    // In the list.
    virtual void onCallBackToDetailEmail(int mailId) = 0;
    virtual void onCallBackSelectMail(int mailId) = 0;
    virtual void onCallBackSelectAll() = 0;
    virtual void onCallBackReceiveItem() = 0;
    virtual void onCallBackDeleteEmail() = 0;

    // While one mail is read.
    virtual void onCallBackReceiveSingleItem() = 0;
    virtual void onCallBackDeleteSingleMail() = 0;
    virtual void onCallBackAnswerMail(mail::Answer answer) = 0;
    virtual void onCallBackReturnMailList() = 0;
    // The device draws the web view over everything, so it hides while something is open above it.
    virtual void onCallBackSetWebViewVisible(bool visible) = 0;
};
