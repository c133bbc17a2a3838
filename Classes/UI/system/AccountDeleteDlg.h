#pragma once

class Node;

// The account with all its characters goes after two questions. The settings have no button for it.
Node* createAccountDeleteDlg(Node* parent);
// The second question, to which the first one leads.
Node* createAccountDeleteConfirmDlg(Node* parent);
